using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Covers the whole target in use with a picture. Its fragment finds that in "picture", and its own place there in "at".</summary>
sealed class CoverProgram : IDisposable
{
    const string Vertex = """
        #version 330 core
        uniform vec4 area;
        out vec2 at;
        void main()
        {
            vec2 corner = vec2((gl_VertexID << 1) & 2, gl_VertexID & 2);
            at = area.xy + corner * area.zw;
            gl_Position = vec4(corner * 2.0 - 1.0, 0.0, 1.0);
        }
        """;

    readonly GL gl;
    readonly uint handle;

    public CoverProgram(GL gl, string fragment)
    {
        (this.gl, handle) = (gl, gl.CreateProgram());
        foreach (var (type, source) in new[] { (ShaderType.VertexShader, Vertex), (ShaderType.FragmentShader, fragment) })
        {
            var part = gl.CreateShader(type);
            gl.ShaderSource(part, source);
            gl.CompileShader(part);
            gl.AttachShader(handle, part);
            gl.DeleteShader(part);
        }

        gl.LinkProgram(handle);
    }

    /// <summary>Draws an area of the picture, which is 1 wide and high. Any layout of vertices will do.</summary>
    public void Draw(uint picture, Vector4 area)
    {
        gl.UseProgram(handle);
        gl.Uniform4(gl.GetUniformLocation(handle, "area"), area);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, picture);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    public void Dispose() => gl.DeleteProgram(handle);
}
