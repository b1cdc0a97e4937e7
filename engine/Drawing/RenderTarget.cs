/*
 * Owns a framebuffer and the RGBA texture that receives its colour, both of a size fixed at
 * construction. Call Use before drawing, then one of the CopyTo methods to bring the result to the
 * window or into a bitmap. Dispose needs the GL context to be alive still.
 */
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine;

/// <summary>A picture that is drawn to.</summary>
sealed class RenderTarget : IDisposable
{
    readonly GL gl;
    readonly uint frame;

    public unsafe RenderTarget(GL gl, Int2 size)
    {
        (this.gl, Size) = (gl, size);
        frame = gl.GenFramebuffer();
        Texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, Texture);
        // The null pointer only reserves storage; the pixels are undefined until something is
        // drawn.
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)size.X, (uint)size.Y, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        // The default filter expects mipmaps, and this texture has none.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        // The attachment below goes to the bound framebuffer, which stays bound after
        // construction.
        Use();
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Texture, 0);
    }

    public Int2 Size { get; }

    public uint Texture { get; }

    /// <summary>What follows is drawn here.</summary>
    public void Use() => gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);

    /// <summary>Copies it to a part of the window, stretched if need be.</summary>
    public void CopyTo(Int2 corner, Int2 size)
    {
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        // The window remains the draw target afterwards, so call Use again before drawing here.
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        gl.BlitFramebuffer(0, 0, Size.X, Size.Y, corner.X, corner.Y, corner.X + size.X, corner.Y + size.Y,
            ClearBufferMask.ColorBufferBit, size == Size ? BlitFramebufferFilter.Nearest : BlitFramebufferFilter.Linear);
    }

    /// <summary>Copies it to as many pixels, row by row from the bottom up.</summary>
    public void CopyTo(SKBitmap pixels)
    {
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        // The bitmap must have room for Size.X times Size.Y pixels of four bytes.
        gl.ReadPixels(0, 0, (uint)Size.X, (uint)Size.Y, PixelFormat.Rgba, PixelType.UnsignedByte, pixels.GetPixelSpan());
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(frame);
        gl.DeleteTexture(Texture);
    }
}
