using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Fills what the view leaves free in the window with its own picture, stretched, blurred and darkened.</summary>
sealed class Surroundings : IDisposable
{
    const string Vertex = """
        #version 330 core
        out vec2 at;
        void main()
        {
            at = vec2((gl_VertexID << 1) & 2, gl_VertexID & 2);
            gl_Position = vec4(at * 2.0 - 1.0, 0.0, 1.0);
        }
        """;

    const string Fragment = """
        #version 330 core
        in vec2 at;
        uniform sampler2D view;
        out vec4 result;
        void main()
        {
            vec4 sum = vec4(0.0);
            for (float x = -5.5; x < 6.0; x++)
                for (float y = -5.5; y < 6.0; y++)
                    sum += vec4(texture(view, at + vec2(x, y) * 0.02).rgb, 1.0) * (36.0 - x * x) * (36.0 - y * y);
            result = vec4(sum.rgb / sum.a * 0.45, 1.0);
        }
        """;

    // So few pixels cost next to nothing, and what they show is too soft for more.
    static readonly Int2 BlurredSize = new(48, 48);

    readonly GL gl;
    readonly uint program;
    readonly uint layout;
    readonly RenderTarget blurred;
    RenderTarget? view;

    public Surroundings(GL gl)
    {
        this.gl = gl;
        layout = gl.GenVertexArray();
        program = gl.CreateProgram();
        foreach (var (type, source) in new[] { (ShaderType.VertexShader, Vertex), (ShaderType.FragmentShader, Fragment) })
        {
            var part = gl.CreateShader(type);
            gl.ShaderSource(part, source);
            gl.CompileShader(part);
            gl.AttachShader(program, part);
            gl.DeleteShader(part);
        }

        gl.LinkProgram(program);
        blurred = new(gl, BlurredSize);
    }

    /// <summary>What follows is drawn into the view.</summary>
    public void Begin(Int2 size)
    {
        if (view?.Size != size)
        {
            view?.Dispose();
            view = new(gl, size);
        }

        view.Use();
    }

    /// <summary>Puts the view into the window and its blurred picture around it.</summary>
    public void End(Int2 corner, Int2 window)
    {
        blurred.Use();
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, view!.Texture);
        gl.UseProgram(program);
        gl.BindVertexArray(layout);
        gl.Disable(EnableCap.Blend);
        gl.Viewport(0, 0, (uint)BlurredSize.X, (uint)BlurredSize.Y);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        blurred.CopyTo(default, window);
        view.CopyTo(corner, view.Size);
    }

    public void Dispose()
    {
        view?.Dispose();
        blurred.Dispose();
        gl.DeleteProgram(program);
        gl.DeleteVertexArray(layout);
    }
}
