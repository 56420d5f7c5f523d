using System.Text;
using Raylib_cs;

namespace Desktop;

/// <summary>
/// The shader program that draws quads with one kind of <see cref="Shading"/>. It is written for a fixed number of texture slots, which
/// are the textures that one batch may use.
/// </summary>
internal sealed unsafe class QuadShader : IDisposable
{
    /// <summary>The texture unit of the mask. Those below are for the textures of a batch.</summary>
    public const int MASK_UNIT = BatchTextures.CAPACITY;

    // QuadBuffer fills these inputs by their locations. As in .NET, a point stands before the matrix that it is multiplied by. Textures are
    // premultiplied by their alpha, but the colour of a vertex isn't yet. "clipPosition" finds a pixel's point in the mask, which is
    // stretched over the viewport; gl_FragCoord would count from the corner of the whole target.
    private const string VERTEX_CODE = """
        #version 330
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 cornerUv;
        layout(location = 2) in vec4 cornerColor;
        layout(location = 3) in float cornerSlot;
        uniform mat4 projection;
        out vec2 uv;
        out vec4 color;
        out vec4 clipPosition;
        flat out int slot;
        void main()
        {
            gl_Position = vec4(position, 1.0) * projection;
            uv = cornerUv;
            color = vec4(cornerColor.rgb * cornerColor.a, cornerColor.a);
            clipPosition = gl_Position;
            slot = int(cornerSlot);
        }
        """;

    // How far the mask covers the pixel, from 0 to 1. Clip space, divided by w, runs from -1 to 1, and texture coordinates from 0 to 1.
    private const string MASK_COVER = "texture(mask, clipPosition.xy / clipPosition.w * 0.5 + 0.5).a";

    // Half a mip level towards the sharper one. Without this, a picture that is shown a little smaller than it was painted is blurred.
    private const string MIP_BIAS = "-0.5";

    private readonly uint _program;
    private readonly int _projection;

    public QuadShader(Shading shading, int slots)
    {
        using Utf8Buffer vertexCode = VERTEX_CODE.ToUtf8Buffer();
        using Utf8Buffer fragmentCode = FragmentCode(shading, slots).ToUtf8Buffer();
        _program = Rlgl.LoadShaderCode(vertexCode.AsPointer(), fragmentCode.AsPointer());
        if (_program == 0 || _program == Rlgl.GetShaderIdDefault()) // Raylib's own shader stands in for one that the driver refuses
            throw new LaunchException("the graphics driver refused the game's shaders. Install one with OpenGL 3.3.");

        _projection = LocationOf("projection");
        Rlgl.EnableShader(_program);
        for (int slot = 0; slot < slots; slot++) SetTextureUnit($"picture{slot}", slot);
        SetTextureUnit("mask", MASK_UNIT);
    }

    public void Use(in Matrix4x4 projection)
    {
        Rlgl.EnableShader(_program);
        Rlgl.SetUniformMatrix(_projection, projection);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(_program);

    private static string FragmentCode(Shading shading, int slots)
    {
        // A shader can't choose a texture by an index, so it compares the slot with each number. The last slot needs no comparison.
        var samplers = new StringBuilder();
        var lookUp = new StringBuilder();
        for (int slot = 0; slot < slots; slot++)
        {
            samplers.Append($"uniform sampler2D picture{slot};");
            if (slot < slots - 1) lookUp.Append($"if (slot == {slot}) ");
            lookUp.Append($"return texture(picture{slot}, uv, {MIP_BIAS});");
        }

        string result = ResultOf(shading);
        return $$"""
            #version 330
            in vec2 uv;
            in vec4 color;
            in vec4 clipPosition;
            flat in int slot;
            uniform sampler2D mask;
            {{samplers}}
            out vec4 result;
            vec4 lookUp() { {{lookUp}} }
            void main()
            {
                vec4 texel = lookUp();
                result = {{result}};
            }
            """;
    }

    /// <summary>Returns the expression for a pixel's colour, made from its texture ("texel") and its vertices ("color").</summary>
    private static string ResultOf(Shading shading) => shading switch
    {
        Shading.InsideMask => $"texel * color * {MASK_COVER}",
        Shading.OutsideMask => $"texel * color * (1.0 - {MASK_COVER})",

        // Opaque where the texture's alpha is above that of the vertices. The edge between is one pixel wide (fwidth) and smooth. Without
        // the limits 0.01 and 0.99, areas with an alpha of exactly 0 or 1 could count as edge. With 0.001, nothing is divided by 0.
        Shading.MaskShape =>
            "vec4(clamp((texel.a - clamp(color.a, 0.01, 0.99)) / max(fwidth(texel.a), 0.001) + 0.5, 0.0, 1.0))",
        _ => "texel * color",
    };

    private int LocationOf(string uniform)
    {
        using var name = uniform.ToUtf8Buffer();
        return Rlgl.GetLocationUniform(_program, name.AsPointer());
    }

    /// <summary>Has a texture variable of the shader read the texture that is bound to this unit.</summary>
    private void SetTextureUnit(string uniform, int unit) =>
        Rlgl.SetUniform(LocationOf(uniform), &unit, (int)ShaderUniformDataType.Int, count: 1);
}
