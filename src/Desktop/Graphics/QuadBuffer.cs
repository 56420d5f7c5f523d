using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>
/// The buffer on the graphics card from which quads are drawn. It holds as many quads as the largest batch, and is filled anew when a
/// batch needs quads that are not in it.
/// </summary>
internal sealed unsafe class QuadBuffer : IDisposable
{
    private const int VERTICES_PER_QUAD = 4;
    private const int INDICES_PER_QUAD = 6; // a quad is drawn as two triangles

    private readonly uint _layout;
    private readonly uint _vertices;
    private readonly uint _indices;

    // Which quads of the current pass are in the buffer.
    private int _firstQuad;
    private int _quadCount;

    public QuadBuffer()
    {
        _layout = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_layout);
        _vertices = Rlgl.LoadVertexBuffer(null, Batch.MAX_QUADS * VERTICES_PER_QUAD * sizeof(Vertex), dynamic: true);

        // QuadShader declares its inputs at these locations.
        DescribeAttribute(location: 0, nameof(Vertex.Position), partCount: 3, Rlgl.FLOAT);
        DescribeAttribute(location: 1, nameof(Vertex.Uv), partCount: 2, Rlgl.FLOAT);
        DescribeAttribute(location: 2, nameof(Vertex.Color), partCount: 4, Rlgl.UNSIGNED_BYTE);
        DescribeAttribute(location: 3, nameof(Vertex.Slot), partCount: 1, Rlgl.FLOAT);

        ushort[] indices = TriangleIndices();
        fixed (ushort* data = indices) _indices = Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(ushort), dynamic: false);
        Rlgl.DisableVertexArray();
    }

    public void Bind() => Rlgl.EnableVertexArray(_layout);

    /// <summary>Forgets the quads in the buffer. Call it before each pass, because a pass has vertices of its own.</summary>
    public void DiscardVertices()
    {
        _firstQuad = 0;
        _quadCount = 0;
    }

    /// <summary>Draws the quads of one batch.</summary>
    /// <param name="vertices">Those of the whole pass.</param>
    public void Draw(ReadOnlySpan<Vertex> vertices, in Batch batch)
    {
        bool isInBuffer = batch.FirstQuad + batch.QuadCount <= _firstQuad + _quadCount; // batches come in the order of their quads
        if (!isInBuffer) Upload(vertices, batch.FirstQuad);

        int firstIndex = (batch.FirstQuad - _firstQuad) * INDICES_PER_QUAD;
        Rlgl.DrawVertexArrayElements(firstIndex, batch.QuadCount * INDICES_PER_QUAD, buffer: null);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_layout);
        Rlgl.UnloadVertexBuffer(_vertices);
        Rlgl.UnloadVertexBuffer(_indices);
    }

    /// <summary>Fills the buffer with as many quads as it holds, so that the next batches are mostly in it as well.</summary>
    private void Upload(ReadOnlySpan<Vertex> vertices, int firstQuad)
    {
        _firstQuad = firstQuad;
        _quadCount = Math.Min(Batch.MAX_QUADS, vertices.Length / VERTICES_PER_QUAD - firstQuad);
        fixed (Vertex* data = vertices[(firstQuad * VERTICES_PER_QUAD)..])
            Rlgl.UpdateVertexBuffer(_vertices, data, _quadCount * VERTICES_PER_QUAD * sizeof(Vertex), offset: 0);
    }

    /// <summary>Returns, for each quad that fits into the buffer, which of its vertices make its two triangles.</summary>
    private static ushort[] TriangleIndices()
    {
        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        var indices = new ushort[Batch.MAX_QUADS * INDICES_PER_QUAD];
        for (int i = 0; i < indices.Length; i++)
        {
            int firstVertex = i / INDICES_PER_QUAD * VERTICES_PER_QUAD;
            indices[i] = (ushort)(firstVertex + corners[i % INDICES_PER_QUAD]);
        }
        return indices;
    }

    private static void DescribeAttribute(uint location, string field, int partCount, int partType)
    {
        int offset = (int)Marshal.OffsetOf<Vertex>(field);
        bool isNormalized = partType == Rlgl.UNSIGNED_BYTE; // the shader gets 0 to 255 as 0 to 1
        Rlgl.SetVertexAttribute(location, partCount, partType, isNormalized, sizeof(Vertex), offset);
        Rlgl.EnableVertexAttribute(location);
    }
}
