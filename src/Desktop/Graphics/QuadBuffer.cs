using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>Room on the card for as many quads as one batch may have.</summary>
internal sealed unsafe class QuadBuffer : IDisposable
{
    private const int INDICES_PER_QUAD = 6;

    private readonly uint _layout;
    private readonly uint _vertices;
    private readonly uint _indices;
    // Which of the pass's quads lie in it.
    private int _firstQuad;
    private int _quadCount;

    public QuadBuffer()
    {
        _layout = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_layout);
        _vertices = Rlgl.LoadVertexBuffer(null, Batch.MAX_QUADS * 4 * sizeof(Vertex), true);
        Describe(0, nameof(Vertex.Position), 3, Rlgl.FLOAT);
        Describe(1, nameof(Vertex.Uv), 2, Rlgl.FLOAT);
        Describe(2, nameof(Vertex.Color), 4, Rlgl.UNSIGNED_BYTE);
        Describe(3, nameof(Vertex.Slot), 1, Rlgl.FLOAT);

        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        var indices = new ushort[Batch.MAX_QUADS * INDICES_PER_QUAD];
        for (int i = 0; i < indices.Length; i++) indices[i] = (ushort)(i / INDICES_PER_QUAD * 4 + corners[i % INDICES_PER_QUAD]);
        fixed (ushort* data = indices) _indices = Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    public void Bind() => Rlgl.EnableVertexArray(_layout);

    /// <summary>The next batches come from other vertices.</summary>
    public void Forget()
    {
        _firstQuad = 0;
        _quadCount = 0;
    }

    public void Draw(ReadOnlySpan<Vertex> vertices, in Batch batch)
    {
        if (batch.FirstQuad + batch.QuadCount > _firstQuad + _quadCount)
        {
            _firstQuad = batch.FirstQuad;
            _quadCount = Math.Min(Batch.MAX_QUADS, vertices.Length / 4 - batch.FirstQuad);
            fixed (Vertex* data = vertices[(_firstQuad * 4)..])
                Rlgl.UpdateVertexBuffer(_vertices, data, _quadCount * 4 * sizeof(Vertex), 0);
        }

        Rlgl.DrawVertexArrayElements((batch.FirstQuad - _firstQuad) * INDICES_PER_QUAD, batch.QuadCount * INDICES_PER_QUAD, null);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_layout);
        Rlgl.UnloadVertexBuffer(_vertices);
        Rlgl.UnloadVertexBuffer(_indices);
    }

    private static void Describe(uint attribute, string field, int count, int type)
    {
        int offset = (int)Marshal.OffsetOf<Vertex>(field);
        Rlgl.SetVertexAttribute(attribute, count, type, type == Rlgl.UNSIGNED_BYTE, sizeof(Vertex), offset);
        Rlgl.EnableVertexAttribute(attribute);
    }
}
