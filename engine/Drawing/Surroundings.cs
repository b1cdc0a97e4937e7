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

    // The smaller copies of the picture are blurred already; nine of their pixels hide the steps between them.
    const string Fragment = """
        #version 330 core
        in vec2 at;
        uniform sampler2D view;
        out vec4 result;
        void main()
        {
            vec2 step = 24.0 / vec2(textureSize(view, 0));
            vec3 sum = vec3(0.0);
            for (int x = -1; x <= 1; x++)
                for (int y = -1; y <= 1; y++)
                    sum += textureLod(view, at + vec2(x, y) * step, 5.0).rgb;
            result = vec4(sum / 9.0 * 0.45, 1.0);
        }
        """;

    readonly GL gl;
    readonly uint program;
    readonly uint layout;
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
        view!.CopyTo(corner);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, view.Texture);
        gl.GenerateMipmap(TextureTarget.Texture2D);
        gl.UseProgram(program);
        gl.BindVertexArray(layout);
        gl.Disable(EnableCap.Blend);
        gl.Viewport(0, 0, (uint)window.X, (uint)window.Y);
        gl.Enable(EnableCap.ScissorTest);
        var (right, top) = (corner.X + view.Size.X, corner.Y + view.Size.Y);
        Fill(0, 0, corner.X, window.Y);
        Fill(right, 0, window.X - right, window.Y);
        Fill(corner.X, 0, view.Size.X, corner.Y);
        Fill(corner.X, top, view.Size.X, window.Y - top);
        gl.Disable(EnableCap.ScissorTest);
    }

    public void Dispose()
    {
        view?.Dispose();
        gl.DeleteProgram(program);
        gl.DeleteVertexArray(layout);
    }

    void Fill(int x, int y, int width, int height)
    {
        if (width <= 0 || height <= 0) return;
        gl.Scissor(x, y, (uint)width, (uint)height);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }
}
