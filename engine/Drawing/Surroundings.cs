using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Fills what the view leaves free in the window: the place that is seen in the view goes on there, mirrored at its
/// edges and blurred.
/// </summary>
sealed class Surroundings : IDisposable
{
    const string Blur = """
        #version 330 core
        in vec2 at;
        uniform sampler2D picture;
        out vec4 result;
        void main()
        {
            vec4 sum = vec4(0.0);
            for (float x = -5.5; x < 6.0; x++)
                for (float y = -5.5; y < 6.0; y++)
                    sum += vec4(texture(picture, at + vec2(x, y) * vec2(0.016, 0.009)).rgb, 1.0) * (36.0 - x * x) * (36.0 - y * y);
            result = vec4(sum.rgb / sum.a, 1.0);
        }
        """;

    /// <summary>As if it lay in haze, so that the eye stays with the view.</summary>
    const string Spread = """
        #version 330 core
        in vec2 at;
        uniform sampler2D picture;
        out vec4 result;
        void main()
        {
            result = vec4(mix(texture(picture, at).rgb, vec3(1.0), 0.1), 1.0);
        }
        """;

    // So few pixels cost next to nothing, and what they show is too soft for more.
    static readonly Int2 PlaceSize = new(144, 256);
    static readonly Int2 BlurredSize = new(72, 128);

    readonly GL gl;
    readonly uint layout;
    readonly CoverProgram blur;
    readonly CoverProgram spread;
    readonly RenderTarget place;
    readonly RenderTarget blurred;

    public Surroundings(GL gl)
    {
        this.gl = gl;
        layout = gl.GenVertexArray();
        (blur, spread) = (new(gl, Blur), new(gl, Spread));
        (place, blurred) = (new(gl, PlaceSize), new(gl, BlurredSize));
        foreach (var target in new[] { place, blurred })
        {
            gl.BindTexture(TextureTarget.Texture2D, target.Texture);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.MirroredRepeat);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.MirroredRepeat);
        }
    }

    /// <summary>Takes over what the place looks like now.</summary>
    public void ShowPlace(Action<Int2> draw)
    {
        place.Use();
        draw(PlaceSize);
        blurred.Use();
        Fill(blur, place, BlurredSize, new(0, 0, 1, 1));
    }

    /// <summary>Fills the window around a view of this size and lower left corner.</summary>
    public void Draw(Int2 view, Int2 corner, Int2 window)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        var size = new Vector2(view.X, view.Y);
        var (start, whole) = (-new Vector2(corner.X, corner.Y) / size, new Vector2(window.X, window.Y) / size);
        Fill(spread, blurred, window, new(start, whole.X, whole.Y));
    }

    public void Dispose()
    {
        place.Dispose();
        blurred.Dispose();
        blur.Dispose();
        spread.Dispose();
        gl.DeleteVertexArray(layout);
    }

    /// <summary>Fills the target in use, which has this size.</summary>
    void Fill(CoverProgram program, RenderTarget picture, Int2 size, Vector4 area)
    {
        gl.Disable(EnableCap.Blend);
        gl.Viewport(0, 0, (uint)size.X, (uint)size.Y);
        gl.BindVertexArray(layout);
        program.Draw(picture.Texture, area);
    }
}
