using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Fades as one what consists of many things: they are drawn in full, then what was there before shines through all of
/// them alike.
/// </summary>
sealed class Underlay(GL gl) : IDisposable
{
    const string Copy = """
        #version 330 core
        in vec2 at;
        uniform sampler2D picture;
        out vec4 result;
        void main()
        {
            result = texture(picture, at);
        }
        """;

    CoverProgram? program;
    uint before;

    /// <summary>Keeps what the target in use shows now.</summary>
    public void Take(Int2 size)
    {
        if (before == 0) before = gl.GenTexture();
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, before);
        gl.CopyTexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, 0, 0, (uint)size.X, (uint)size.Y, 0);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Nearest);
    }

    public void ShineThrough(float alpha)
    {
        program ??= new(gl, Copy);
        gl.BlendColor(0, 0, 0, alpha);
        gl.BlendFunc(BlendingFactor.ConstantAlpha, BlendingFactor.OneMinusConstantAlpha);
        program.Draw(before, new(0, 0, 1, 1));
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    public void Dispose()
    {
        program?.Dispose();
        gl.DeleteTexture(before);
    }
}
