using System.Text;
using Raylib_cs;

namespace Desktop;

/// <summary>The program on the card for one kind of shading and one number of texture slots.</summary>
internal sealed unsafe class QuadShader : IDisposable
{
    /// <summary>The texture unit of the mask, after those of a batch.</summary>
    public const int MASK_UNIT = BatchTextures.CAPACITY;

    // The place in the mask is passed on rather than read from gl_FragCoord, which knows nothing of the viewport.
    private const string VERTEX_CODE = """
        #version 330
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 cornerUv;
        layout(location = 2) in vec4 cornerColor;
        layout(location = 3) in float cornerSlot;
        uniform mat4 projection;
        out vec2 uv;
        out vec4 color;
        out vec3 place;
        flat out int slot;
        void main()
        {
            gl_Position = vec4(position, 1.0) * projection;
            uv = cornerUv;
            color = vec4(cornerColor.rgb * cornerColor.a, cornerColor.a);
            place = gl_Position.xyw;
            slot = int(cornerSlot);
        }
        """;

    private const string MASK_COVER = "texture(mask, place.xy / place.z * 0.5 + 0.5).a";

    // Mixing mip levels blurs a picture that is only a little smaller than it was painted; this leans to the sharper one.
    private const string MIP_BIAS = "-0.5";

    private readonly uint _program;
    private readonly int _projection;

    public QuadShader(Shading shading, int slots)
    {
        using Utf8Buffer vertexCode = VERTEX_CODE.ToUtf8Buffer();
        using Utf8Buffer fragmentCode = FragmentCode(shading, slots).ToUtf8Buffer();
        _program = Rlgl.LoadShaderCode(vertexCode.AsPointer(), fragmentCode.AsPointer());
        if (_program == 0 || _program == Rlgl.GetShaderIdDefault())
            throw new LaunchException("the graphics driver refused the game's shaders. Install one with OpenGL 3.3.");

        _projection = LocationOf("projection");
        Rlgl.EnableShader(_program);
        for (int slot = 0; slot < slots; slot++) BindSampler($"picture{slot}", slot);
        BindSampler("mask", MASK_UNIT);
    }

    public void Use(in Matrix4x4 projection)
    {
        Rlgl.EnableShader(_program);
        Rlgl.SetUniformMatrix(_projection, projection);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(_program);

    private static string FragmentCode(Shading shading, int slots)
    {
        var (samplers, lookUp) = (new StringBuilder(), new StringBuilder());
        for (int slot = 0; slot < slots; slot++)
        {
            samplers.Append($"uniform sampler2D picture{slot};");
            lookUp.Append(slot < slots - 1 ? $"if (slot == {slot}) " : "");
            lookUp.Append($"return texture(picture{slot}, uv, {MIP_BIAS});");
        }

        string result = shading switch
        {
            Shading.InsideMask => $"texel * color * {MASK_COVER}",
            Shading.OutsideMask => $"texel * color * (1.0 - {MASK_COVER})",
            Shading.MaskShape =>
                "vec4(clamp((texel.a - clamp(color.a, 0.01, 0.99)) / max(fwidth(texel.a), 0.001) + 0.5, 0.0, 1.0))",
            _ => "texel * color",
        };
        return $$"""
            #version 330
            in vec2 uv;
            in vec4 color;
            in vec3 place;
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

    private int LocationOf(string uniform)
    {
        using var name = uniform.ToUtf8Buffer();
        return Rlgl.GetLocationUniform(_program, name.AsPointer());
    }

    private void BindSampler(string uniform, int unit) =>
        Rlgl.SetUniform(LocationOf(uniform), &unit, (int)ShaderUniformDataType.Int, 1);
}
