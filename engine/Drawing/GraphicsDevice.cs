/*
 * Uploads the vertices and indices of a draw list and issues one indexed draw for each of its
 * calls that is not clipped away. The constructor records the vertex layout once, and Draw binds
 * it again for each list. Draw walks the calls in order, narrows the scissor through Cut, fetches
 * a program through ProgramOf and brackets runs of calls that fade as one with the underlay.
 * Scissor and blending are state of the context, so the order of these steps matters.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws with OpenGL 3.3. All of it must be called where its context is current.</summary>
sealed class GraphicsDevice : IDisposable
{
    /// <summary>
    /// Not disposed here: Dispose deletes only what was made with it, and needs the context to be
    /// current still.
    /// </summary>
    readonly GL gl;
    /// <summary>
    /// Several keys may share one program, because ProgramOf also stores its fallback under the key
    /// that was asked for. Dispose therefore deletes distinct values.
    /// </summary>
    readonly Dictionary<(Shader Shader, int LargeOnes), ShaderProgram> programs = [];
    readonly uint layout;
    readonly uint vertices;
    readonly uint indices;
    readonly Underlay underlay;

    public GraphicsDevice(GL gl)
    {
        this.gl = gl;
        (Atlas, underlay) = (new(gl), new(gl));
        layout = gl.GenVertexArray();
        vertices = gl.GenBuffer();
        indices = gl.GenBuffer();
        // Bound before the buffers, because the vertex array records the index buffer and the
        // attributes. Each attribute also captures the vertex buffer bound at that moment.
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
        Describe(0, 3, VertexAttribPointerType.Float, nameof(GpuVertex.Position));
        // Four floats starting at Uv take in Uv2 as well, which follows it directly. In the same
        // way the four bytes from Page reach to Unused, so the order of the fields in GpuVertex
        // matters.
        Describe(1, 4, VertexAttribPointerType.Float, nameof(GpuVertex.Uv));
        Describe(2, 4, VertexAttribPointerType.UnsignedByte, nameof(GpuVertex.Color));
        Describe(3, 4, VertexAttribPointerType.UnsignedShort, nameof(GpuVertex.Picture));
        Describe(4, 4, VertexAttribPointerType.UnsignedShort, nameof(GpuVertex.SecondPicture));
        Describe(5, 4, VertexAttribPointerType.UnsignedByte, nameof(GpuVertex.Page));
        Describe(6, 4, VertexAttribPointerType.Float, nameof(GpuVertex.Values));
        Describe(7, 4, VertexAttribPointerType.Float, nameof(GpuVertex.MoreValues));
    }

    public GL Gl => gl;

    public Atlas Atlas { get; }

    /// <summary>Fills a target of this size, which may be smaller than the list's view, or only a part of that view.</summary>
    public unsafe void Draw(DrawList list, Int2 size, Rect? part = null)
    {
        gl.Viewport(0, 0, (uint)size.X, (uint)size.Y);
        // Precedes the clearing, which obeys the scissor: with a part given, the rest of the
        // target keeps its contents.
        if (!Cut(part, list.ViewSize, size)) return;
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        if (list.Calls.Count == 0) return;

        gl.Enable(EnableCap.Blend);
        // Expects colours already multiplied by their alpha.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.BindVertexArray(layout);
        // The vertex array does not remember this binding, unlike that of the index buffer, so it
        // is made again before the upload.
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BufferData(BufferTargetARB.ArrayBuffer, list.Vertices, BufferUsageARB.StreamDraw);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, list.Indices, BufferUsageARB.StreamDraw);
        var fade = CommonFade.None;
        for (var i = 0; i < list.Calls.Count; i++)
        {
            var call = list.Calls[i];
            // Comes before the call's own Cut, since Begin may set the scissor itself.
            if (call.CommonFade != fade) Begin(call.CommonFade);
            if (!Cut(Common(call.Clip, part), list.ViewSize, size)) continue;
            ProgramOf(call.Shader, call.LargeOnes).Use(call, list.ViewOf(call), Atlas);
            // The offset counts bytes: a first index of 6 starts at byte 24.
            gl.DrawElements(PrimitiveType.Triangles, (uint)call.IndexCount, DrawElementsType.UnsignedInt, (void*)(call.FirstIndex * sizeof(int)));
        }

        // Closes a fade that lasted to the final call, which no change of fade would end.
        Begin(CommonFade.None);
        gl.Disable(EnableCap.ScissorTest);
        Atlas.EndDrawing();

        void Begin(CommonFade next)
        {
            // The scissor goes back to the whole part, as the last call may have left a narrower
            // one. A fade of 0.3 lets 0.7 shine through, and it is finished before the underlay is
            // taken for the next.
            if (fade != CommonFade.None && Cut(part, list.ViewSize, size)) underlay.ShineThrough(1 - fade.Alpha);
            if (next != CommonFade.None) underlay.Take(size);
            fade = next;
        }
    }

    public void Dispose()
    {
        Atlas.Dispose();
        underlay.Dispose();
        foreach (var program in programs.Values.Distinct()) program.Delete();
        gl.DeleteBuffer(vertices);
        gl.DeleteBuffer(indices);
        gl.DeleteVertexArray(layout);
    }

    static Rect? Common(Rect? a, Rect? b)
    {
        // Null means no limit, so the other rectangle holds alone. Rectangles that do not meet
        // give an empty one, which Cut answers with false.
        if (a is not { } one || b is not { } other) return a ?? b;
        var min = Vector2.Max(one.Min, other.Min);
        return Rect.FromCorners(min, Vector2.Max(min, Vector2.Min(one.Max, other.Max)));
    }

    /// <summary>Keeps to what a clip of the view covers in the target. False when nothing is left.</summary>
    bool Cut(Rect? clip, Int2 view, Int2 size)
    {
        if (clip is not { } rect)
        {
            gl.Disable(EnableCap.ScissorTest);
            return true;
        }

        var scale = new Vector2((float)size.X / view.X, (float)size.Y / view.Y);
        // Edges are rounded rather than widths, so neighbouring clips meet without a gap: 10.4 to
        // 20.6 becomes 10 to 21, and a clip starting at 20.6 begins at 21. Clamping keeps them
        // within the target.
        var (left, bottom) = (Pixel(rect.X * scale.X, size.X), Pixel(rect.Y * scale.Y, size.Y));
        var (width, height) = (Pixel(rect.Right * scale.X, size.X) - left, Pixel(rect.Top * scale.Y, size.Y) - bottom);
        if (width <= 0 || height <= 0) return false;
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(left, bottom, (uint)width, (uint)height);
        return true;

        static int Pixel(float at, int end) => (int)MathF.Round(Math.Clamp(at, 0, end));
    }

    ShaderProgram ProgramOf(Shader shader, int largeOnes)
    {
        if (programs.TryGetValue((shader, largeOnes), out var program)) return program;
        program = ShaderProgram.Make(gl, shader, largeOnes)
            ?? (shader == Material.Plain.Shader ? throw new InvalidOperationException("Nothing can be drawn without the plain shader") : ProgramOf(Material.Plain.Shader, largeOnes & 1));
        // Stores the fallback too, so a shader that could not be made is not tried again. The
        // fallback keeps just the lowest bit of largeOnes: 3 becomes 1, 2 becomes 0.
        programs[(shader, largeOnes)] = program;
        return program;
    }

    unsafe void Describe(uint place, int count, VertexAttribPointerType type, string field)
    {
        var offset = System.Runtime.InteropServices.Marshal.OffsetOf<GpuVertex>(field);
        gl.EnableVertexAttribArray(place);
        // Whole numbers are normalized: a byte of 255 or a short of 65535 reaches the shader as 1.
        gl.VertexAttribPointer(place, count, type, type != VertexAttribPointerType.Float, (uint)Unsafe.SizeOf<GpuVertex>(), (void*)offset);
    }
}
