/*
 * Gathers the visuals of a frame into one array of vertices and one of indices, and joins
 * neighbours that agree in all else into one call. Begin empties the list, BeginView sets the view
 * for the visuals that follow, and Add resolves a visual's values, picks or opens a call and
 * writes its mesh. Two filled lists can then be compared with ChangeFrom to find the area to draw
 * again. The arrays outlive the frame, so only the counts tell what is valid.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The vertices of a whole frame, and the few calls that draw them.</summary>
sealed class DrawList(ShaderValues global, Pictures pictures)
{
    readonly Pool<DrawCall> pool = new(static call => call.Clear());
    readonly List<DrawCall> calls = [];
    readonly List<Matrix4x4> views = [];
    /// <summary>
    /// The vertices that one visual wrote, and its view: ChangeFrom compares visual by visual with
    /// these.
    /// </summary>
    readonly List<(int Start, int Count, int View)> visuals = [];

    /// <summary>The numbers of the fades of which a part is still being painted.</summary>
    readonly List<int> unfinished = [];
    GpuVertex[] vertices = new GpuVertex[4096];
    int[] indices = new int[8192];
    int vertexCount;
    int indexCount;
    Atlas atlas = null!;
    Int2 viewSize;
    /// <summary>
    /// A spare call that Add fills before it knows whether it is needed. It enters the list only
    /// when the last call does not accept it; otherwise the next Add uses it again.
    /// </summary>
    DrawCall next = null!;

    public IReadOnlyList<DrawCall> Calls => calls;

    /// <summary>Clips are in its pixels.</summary>
    public Int2 ViewSize => viewSize;

    /// <summary>
    /// Looks into an array that a later Add may replace when it grows, so take it anew after
    /// adding.
    /// </summary>
    public ReadOnlySpan<GpuVertex> Vertices => vertices.AsSpan(0, vertexCount);

    public ReadOnlySpan<int> Indices => indices.AsSpan(0, indexCount);

    /// <summary>From the world to a view, which ends at -1 and 1.</summary>
    public Matrix4x4 ViewOf(DrawCall call) => views[call.View];

    /// <summary>
    /// Views are emptied too, so BeginView has to come before the first Add.
    /// </summary>
    public void Begin(Atlas atlas, Int2 viewSize)
    {
        (this.atlas, this.viewSize) = (atlas, viewSize);
        pool.TakeBack();
        calls.Clear();
        views.Clear();
        visuals.Clear();
        unfinished.Clear();
        (vertexCount, indexCount) = (0, 0);
        next = pool.Take();
    }

    /// <summary>
    /// The pixels that look different from another list's, as long as the atlas has not changed; an empty area when none
    /// do. Lists that are put together differently differ everywhere.
    /// </summary>
    public Rect ChangeFrom(DrawList other)
    {
        var all = new Rect(0, 0, viewSize.X, viewSize.Y);
        if (!IsBuiltLike(other)) return all;
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var (start, count, view) in CollectionsMarshal.AsSpan(visuals))
        {
            var now = Vertices.Slice(start, count);
            var before = other.Vertices.Slice(start, count);
            // Compares all bytes, so a new colour or place in the atlas counts as well as a
            // movement.
            if (MemoryMarshal.AsBytes(now).SequenceEqual(MemoryMarshal.AsBytes(before))) continue;
            // Both the old and the new place count, since what was left must be drawn again too: a
            // picture that moves from pixels 10-20 to 15-25 gives 10-25. IsBuiltLike has made sure
            // that the range and the view fit both lists.
            if (!Include(now, views[view], ref min, ref max) || !Include(before, views[view], ref min, ref max)) return all;
        }

        // With no difference min keeps its huge start value and lies beyond max.
        return min.X > max.X ? default : Rect.FromCorners(min, max);
    }

    public void BeginView(Matrix4x4 worldToView) => views.Add(worldToView);

    public void Add(Visual visual, DrawScope scope, Rect? clip)
    {
        // The common fade goes with the call, so it is taken out of what the vertices get: 0.3 in
        // a common fade of 0.6 leaves 0.5.
        var alpha = scope.Alpha / scope.CommonFade.Alpha;
        visual.SetFaded(alpha * visual.Color.A < 1);
        var mesh = visual.UpdateMesh(pictures, viewSize);
        if (mesh.Triangles.Count == 0) return;
        var toWorld = visual.MeshToWorld;
        var toView = toWorld * views[^1];
        if (!IsInView(mesh.Bounds, toView)) return;

        // Nobody sees that a new part of a screen fades in a few frames late, but all see a game that stands still for it.
        var isNew = visual.LastDrawn < atlas.Frame - 1;
        if (isNew && scope.Alpha < 1 && mesh.IsBeingPainted)
        {
            // Returning before LastDrawn is set keeps the visual new, so the next frame asks again
            // whether its mesh is painted.
            if (scope.CommonFade != CommonFade.None) Hide(scope.CommonFade.Number);
            return;
        }

        visual.LastDrawn = atlas.Frame;
        // It may still hold the values of a visual that joined the call before.
        next.Clear();
        (next.View, next.Shader, next.Clip, next.Large) = (views.Count - 1, visual.Material.Shader, clip, mesh.Large);
        // Hide reaches the calls made so far; this keeps later parts of the same fade hidden as
        // well.
        next.CommonFade = unfinished.Contains(scope.CommonFade.Number) ? scope.CommonFade with { Alpha = 0 } : scope.CommonFade;
        var model = new GpuVertex { SecondPage = GpuVertex.NoPicture };
        Resolve(visual, ref model);
        // Only the last call may take more: that keeps the drawing order, and its indices in one
        // unbroken run.
        if (calls.Count == 0 || !calls[^1].Accepts(next))
        {
            next.FirstIndex = indexCount;
            calls.Add(next);
            next = pool.Take();
        }

        Write(mesh, toWorld, SoftEdge.Of(visual, mesh.Bounds, toView, viewSize), Tint(visual, alpha), model);
        calls[^1].IndexCount += mesh.Triangles.Count;
        // Write has moved vertexCount on already: 104 after 4 new vertices gives a start of 100.
        visuals.Add((vertexCount - mesh.Vertices.Count, mesh.Vertices.Count, views.Count - 1));
    }

    /// <summary>What fades as one is not shown in parts.</summary>
    void Hide(int fadeNumber)
    {
        if (unfinished.Contains(fadeNumber)) return;
        unfinished.Add(fadeNumber);
        foreach (var call in calls)
        {
            if (call.CommonFade.Number == fadeNumber) call.CommonFade = call.CommonFade with { Alpha = 0 };
        }
    }

    /// <summary>
    /// Equal indices, views and ranges let ChangeFrom apply one list's ranges to the other.
    /// IsSameAs also refuses stale pictures, whose pixels may change while the vertices stay equal.
    /// </summary>
    bool IsBuiltLike(DrawList other)
    {
        if (viewSize != other.viewSize || calls.Count != other.calls.Count || !Indices.SequenceEqual(other.Indices)) return false;
        if (!CollectionsMarshal.AsSpan(views).SequenceEqual(CollectionsMarshal.AsSpan(other.views))) return false;
        if (!CollectionsMarshal.AsSpan(visuals).SequenceEqual(CollectionsMarshal.AsSpan(other.visuals))) return false;
        for (var i = 0; i < calls.Count; i++)
        {
            if (!calls[i].IsSameAs(other.calls[i])) return false;
        }

        return true;
    }

    /// <summary>Grows an area around vertices; false when one lies behind the camera.</summary>
    bool Include(ReadOnlySpan<GpuVertex> vertices, Matrix4x4 toView, ref Vector2 min, ref Vector2 max)
    {
        foreach (ref readonly var vertex in vertices)
        {
            var place = Vector4.Transform(vertex.Position, toView);
            if (place.W <= 0) return false;
            // From -1 to 1 into pixels: in a view 800 wide, 0.5 becomes (0.5 + 1) / 2 * 800 = 600.
            var pixel = (new Vector2(place.X, place.Y) / place.W + Vector2.One) / 2 * new Vector2(viewSize.X, viewSize.Y);
            (min, max) = (Vector2.Min(min, pixel), Vector2.Max(max, pixel));
        }

        return true;
    }

    /// <summary>
    /// Compares the middle with the view's half size of 1 plus the reach of the turned box on each
    /// axis. With a reach of 0.2 a middle at 1.1 is still in view, one at 1.2 is not.
    /// </summary>
    static bool IsInView(Bounds bounds, Matrix4x4 toView)
    {
        // With perspective the corners move apart: leave that to the device.
        if (toView.M14 != 0 || toView.M24 != 0 || toView.M34 != 0) return true;
        var middle = Vector3.Transform(bounds.Center, toView);
        var (size, half) = (bounds.Extents, Vector2.One);
        half += new Vector2(MathF.Abs(toView.M11), MathF.Abs(toView.M12)) * size.X;
        half += new Vector2(MathF.Abs(toView.M21), MathF.Abs(toView.M22)) * size.Y;
        half += new Vector2(MathF.Abs(toView.M31), MathF.Abs(toView.M32)) * size.Z;
        return MathF.Abs(middle.X) < half.X && MathF.Abs(middle.Y) < half.Y;
    }

    static Vector4 Tint(Visual visual, float alpha)
    {
        var color = visual.Tint;
        var tint = new Vector4(color.R, color.G, color.B, color.A * alpha);
        // The visual's own value wins over the material's; with neither, the tint stays as it is.
        if (visual.Values?.TryGet("_Color", out var own) == true || visual.Material.Values.TryGet("_Color", out own)) tint *= own.Vector;
        return tint;
    }

    /// <summary>Looks up the shader's values: some travel with the vertices, the others are the call's.</summary>
    void Resolve(Visual visual, ref GpuVertex model)
    {
        var material = visual.Material;
        foreach (var field in material.Shader.Fields)
        {
            // The first that knows the name wins: the visual, its material, the global values,
            // then the field's default.
            var value = visual.Values?.TryGet(field.Name, out var found) == true || material.Values.TryGet(field.Name, out found) ||
                global.TryGet(field.Name, out found) ? found : field.Default;
            var spot = value.Picture switch
            {
                Sprite sprite => pictures.Of(sprite),
                Texture texture => texture.Spot,
                _ => null,
            };
            if (field.PerVertex is not { } place)
            {
                // Both lists grow together, with null for no picture, because DrawCall goes
                // through them with one index.
                next.Values.Add(value.Vector);
                next.Pictures.Add(spot);
            }
            else if (!field.IsPicture)
            {
                // Treats the values as one row of eight floats, in which a field's place counts
                // floats: one of length 2 at place 4 fills 4 and 5.
                var floats = MemoryMarshal.CreateSpan(ref Unsafe.As<Vector4, float>(ref model.Values), 8);
                for (var i = 0; i < field.Default.Length; i++) floats[place + i] = value.Vector[i];
            }
            else if (spot is { IsLarge: true })
            {
                // The texture belongs to the call, so another large picture here starts a new
                // call.
                next.SecondLarge = spot;
                (model.SecondPicture, model.SecondPage) = (AtlasPlace.Whole, 0);
            }
            else if (spot != null)
            {
                (model.SecondPicture, model.SecondPage) = atlas.Find(spot);
            }
        }
    }

    void Write(MeshBuilder mesh, Matrix4x4 toWorld, SoftEdge? edge, Vector4 tint, GpuVertex model)
    {
        var from = CollectionsMarshal.AsSpan(mesh.Vertices);
        // Doubles, or takes what is needed if that is more: with 4000 of 4096 used, 200 more lead
        // to 8192, but 10000 more to 14000.
        if (vertexCount + from.Length > vertices.Length) Array.Resize(ref vertices, Math.Max(vertices.Length * 2, vertexCount + from.Length));
        var to = vertices.AsSpan(vertexCount, from.Length);
        Spot? shown = null;
        model.Page = GpuVertex.NoPicture;
        for (var i = 0; i < from.Length; i++)
        {
            ref readonly var vertex = ref from[i];
            // Vertices of one picture mostly follow each other, so the atlas is asked only when
            // the picture changes. Leading vertices without one keep the NoPicture set above.
            if (vertex.Spot != shown)
            {
                shown = vertex.Spot;
                (model.Picture, model.Page) = shown switch
                {
                    null => (0ul, GpuVertex.NoPicture),
                    { IsLarge: true } => (AtlasPlace.Whole, (byte)0),
                    _ => atlas.Find(shown),
                };
            }

            (var position, model.Uv) = (vertex.Position, vertex.Uv);
            if (edge is { } soft && shown is { IsLarge: false }) (position, model.Uv, model.Picture) = soft.Widen(vertex, shown);
            model.Position = Vector3.Transform(position, toWorld);
            model.Uv2 = vertex.Uv2;
            model.Color = Premultiplied(new Vector4(vertex.Color.R, vertex.Color.G, vertex.Color.B, vertex.Color.A) * tint);
            model.Cover = vertex.IsAdditive ? (byte)0 : (byte)255;
            to[i] = model;
        }

        var triangles = CollectionsMarshal.AsSpan(mesh.Triangles);
        if (indexCount + triangles.Length > indices.Length) Array.Resize(ref indices, Math.Max(indices.Length * 2, indexCount + triangles.Length));
        // A mesh counts from its own first vertex: with 100 vertices before it, 0, 1, 2 become
        // 100, 101, 102. So vertexCount may move on only after this.
        for (var i = 0; i < triangles.Length; i++) indices[indexCount + i] = triangles[i] + vertexCount;
        vertexCount += from.Length;
        indexCount += triangles.Length;
    }

    /// <summary>
    /// Packs red into the lowest byte and alpha into the highest. Clamping keeps a part from
    /// spilling into the next byte, and adding 0.5 rounds: (1, 0.5, 0, 0.5) gives the bytes 128,
    /// 64, 0, 128.
    /// </summary>
    static uint Premultiplied(Vector4 color)
    {
        color = Vector4.Clamp(color, Vector4.Zero, Vector4.One) * 255;
        var alpha = color.W / 255;
        return (uint)(color.X * alpha + 0.5f) | (uint)(color.Y * alpha + 0.5f) << 8 | (uint)(color.Z * alpha + 0.5f) << 16 | (uint)(color.W + 0.5f) << 24;
    }
}
