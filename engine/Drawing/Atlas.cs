using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Keeps small pictures together in one texture, so that they can be drawn in one call, and large ones apart.</summary>
sealed class Atlas(GL gl) : IDisposable
{
    public const int PageSize = 2048;
    const int MostPages = 4;
    const double SecondsLargeStays = 10;

    readonly List<AtlasPage> pages = [];
    readonly Dictionary<Spot, LargeTexture> large = [];
    readonly List<Spot> unused = [];
    int layers;
    double time;

    /// <summary>The texture of all pages.</summary>
    public uint Texture { get; private set; }

    /// <summary>Grows when the same places may show other pictures than before.</summary>
    public int Version { get; private set; }

    /// <summary>How many frames have begun.</summary>
    public long Frame { get; private set; }

    public void BeginFrame(double time)
    {
        Frame++;
        this.time = time;
    }

    /// <summary>Gives up large pictures that were not shown for a while. What is on the screen was drawn just now, so it stays.</summary>
    public void EndDrawing()
    {
        foreach (var (spot, own) in large)
        {
            if (own.LastShown < time - SecondsLargeStays) unused.Add(spot);
        }

        foreach (var spot in unused)
        {
            large.Remove(spot, out var own);
            spot.IsStale = true;
            gl.DeleteTexture(own!.Handle);
        }

        unused.Clear();
    }

    /// <summary>Where a small picture lies, after it was painted if need be.</summary>
    public (ulong Area, byte Page) Find(Spot spot)
    {
        if (!spot.Place.IsValid) Place(spot);
        else if (spot.IsStale)
        {
            Upload(spot);
            Version++;
        }

        var page = spot.Place.Page!;
        page.LastShown = spot.LastDrawn = Frame;
        return (spot.Place.Area, page.Index);
    }

    /// <summary>It will soon be drawn, and should not make room for what is drawn before it.</summary>
    public void Keep(Spot spot)
    {
        if (spot.Place.IsValid) spot.Place.Page!.LastWanted = Frame;
        else if (large.TryGetValue(spot, out var own)) own.LastShown = time;
    }

    public uint TextureOf(Spot spot)
    {
        if (!large.TryGetValue(spot, out var own))
        {
            own = new(gl.GenTexture());
            large[spot] = own;
        }

        spot.LastDrawn = Frame;
        own.LastShown = time;
        if (spot.IsStale) Upload(spot, own.Handle);
        return own.Handle;
    }

    /// <summary>
    /// Makes room for as many pages again while there is time: a larger texture takes a copy of all pages, which would hold
    /// up the frame that needs it. The larger the window, the more a new scene takes at once.
    /// </summary>
    public void GrowAhead()
    {
        var wanted = Math.Min(2 * pages.Count, MostPages + 1);
        if (layers < wanted) Grow(wanted);
    }

    public void Dispose()
    {
        foreach (var own in large.Values) gl.DeleteTexture(own.Handle);
        gl.DeleteTexture(Texture);
    }

    void Place(Spot spot)
    {
        var (width, height) = (spot.Width + 2, spot.Height + 2);
        foreach (var page in pages)
        {
            if (page.Find(width, height) is not { } room) continue;
            Place(spot, page, room);
            return;
        }

        var free = FreePage();
        Place(spot, free, free.Find(width, height)!.Value);
    }

    void Place(Spot spot, AtlasPage page, Int2 room)
    {
        spot.Place = new(page, page.Version, room, AtlasPlace.AreaOf(room.X + 1, room.Y + 1, spot.Width, spot.Height));
        Upload(spot);
    }

    /// <summary>A new one, or the one that was not shown for longest.</summary>
    AtlasPage FreePage()
    {
        if (pages.Count >= MostPages)
        {
            // What the last picture showed will be in this one, too.
            var oldest = pages.MinBy(page => (page.LastShown >= Frame - 1, page.LastWanted >= Frame - 1, page.LastShown))!;
            if (oldest.LastShown < Frame - 1)
            {
                oldest.Clear();
                Version++;
                return oldest;
            }
        }

        AddPage();
        return pages[^1];
    }

    void AddPage()
    {
        if (pages.Count == layers) Grow(layers + 1);
        pages.Add(new(PageSize, (byte)pages.Count));
    }

    unsafe void Grow(int to)
    {
        layers = to;
        var before = Texture;
        Texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2DArray, Texture);
        gl.TexImage3D(TextureTarget.Texture2DArray, 0, InternalFormat.Rgba8, PageSize, PageSize, (uint)layers, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, null);
        SetFilter(gl, TextureTarget.Texture2DArray);
        if (before != 0) Copy(before);
    }

    void Copy(uint before)
    {
        var (from, to) = (gl.GenFramebuffer(), gl.GenFramebuffer());
        var target = gl.GetInteger(GetPName.DrawFramebufferBinding);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to);
        gl.Disable(EnableCap.ScissorTest);
        for (var i = 0; i < pages.Count; i++)
        {
            gl.FramebufferTextureLayer(FramebufferTarget.ReadFramebuffer, FramebufferAttachment.ColorAttachment0, before, 0, i);
            gl.FramebufferTextureLayer(FramebufferTarget.DrawFramebuffer, FramebufferAttachment.ColorAttachment0, Texture, 0, i);
            gl.BlitFramebuffer(0, 0, PageSize, PageSize, 0, 0, PageSize, PageSize, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        }

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, (uint)target);
        gl.DeleteFramebuffer(from);
        gl.DeleteFramebuffer(to);
        gl.DeleteTexture(before);
    }

    void Upload(Spot spot)
    {
        using var pixels = spot.TakePixels();
        spot.IsStale = false;
        gl.BindTexture(TextureTarget.Texture2DArray, Texture);
        gl.TexSubImage3D(TextureTarget.Texture2DArray, 0, spot.Place.Corner.X, spot.Place.Corner.Y, spot.Place.Page!.Index,
            (uint)pixels.Width, (uint)pixels.Height, 1, PixelFormat.Rgba, PixelType.UnsignedByte, pixels.GetPixelSpan());
    }

    void Upload(Spot spot, uint handle)
    {
        using var pixels = spot.TakePixels();
        spot.IsStale = false;
        gl.BindTexture(TextureTarget.Texture2D, handle);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)pixels.Width, (uint)pixels.Height, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, pixels.GetPixelSpan());
        SetFilter(gl, TextureTarget.Texture2D);
    }

    static void SetFilter(GL gl, TextureTarget target)
    {
        gl.TexParameter(target, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Linear);
        gl.TexParameter(target, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        gl.TexParameter(target, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        gl.TexParameter(target, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
    }

    sealed class LargeTexture(uint handle)
    {
        public uint Handle => handle;

        /// <summary>When it was last drawn.</summary>
        public double LastShown { get; set; }
    }
}
