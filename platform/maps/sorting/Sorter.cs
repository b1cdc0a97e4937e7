using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Engine;
using Halvark.Corvel.Parlo.Maps.Data;
using Halvark.Corvel.Parlo.Maps.Data.Utilities;
using Halvark.Corvel.Parlo.Maps.GridObjects;
using Halvark.Corvel.Parlo.Maps.MapObjects;
using Halvark.Corvel.Parlo.Maps.Sorting.Behaviours;
using Halvark.Corvel.Parlo.Maps.Utilities;

namespace Halvark.Corvel.Parlo.Maps.Sorting;

/// <summary>
/// Numbers what is on the screen from the back to the front. Each thing remembers its neighbours, so that only those
/// that moved look for theirs.
/// </summary>
public sealed class Sorter
{
    /// <summary>The screen and a fifth of it on each side.</summary>
    static readonly OrthogonalBounds ScreenBounds = new(new(-0.2f), new(1.2f));

    readonly List<Sortable> sortables = new(1024);

    /// <summary>The bounds of the sortables as (max, -min), side by side, since each is compared with many: one step tells whether two meet.</summary>
    readonly List<Vector128<float>> ends = new(1024);
    Matrix4x4 worldToView;
    int pass;

    /// <summary>A hard reset lets all look for their neighbours.</summary>
    public void Sort(IReadOnlyList<MapLayer> layers, Camera camera, bool hardReset = false)
    {
        sortables.Clear();
        ends.Clear();
        pass++;
        worldToView = Matrix4x4.Invert(camera.Object.LocalToWorld, out var toCamera) ? toCamera * camera.Projection : camera.Projection;
        for (var i = 0; i < layers.Count; i++) Collect(layers[i], hardReset);
        FindNeighbours();
        var order = 0;
        foreach (var sortable in sortables) order = SetOrder(sortable, order);
    }

    public static bool Intersects(OrthogonalBounds a, OrthogonalBounds b) =>
        a.Min.X < b.Max.X && a.Max.X > b.Min.X && a.Min.Y < b.Max.Y && a.Max.Y > b.Min.Y;

    void Collect(GridObject gridObject, bool hardReset)
    {
        if (!gridObject.IsRunning) return;
        var volume = gridObject.GetGridVolume();
        gridObject.OrthogonalBounds = GetBounds(volume);
        if (!Intersects(gridObject.OrthogonalBounds, ScreenBounds)) return;
        if (gridObject is IGroup group)
        {
            for (var i = 0; i < group.Contents.Count; i++) Collect(group.Contents[i], hardReset);
        }
        else if (gridObject is MapObject mapObject && mapObject.Is<Sortable>(out var sortable) && sortable.Pass != pass)
        {
            // What was away has not met those that moved meanwhile.
            var wasAway = sortable.Pass != pass - 1;
            if (hardReset || wasAway || volume != sortable.PreviousState) sortable.IsDirty = true;
            (sortable.PreviousState, sortable.Pass, sortable.IsSorted) = (volume, pass, false);
            sortables.Add(sortable);
            var (min, max) = (gridObject.OrthogonalBounds.Min, gridObject.OrthogonalBounds.Max);
            ends.Add(Vector128.Create(max.X, max.Y, -min.X, -min.Y));
        }
    }

    OrthogonalBounds GetBounds(GridVolume volume)
    {
        var near = volume.GetGridPositionVector3();
        var (width, depth, height) = (volume.Width, volume.Depth, volume.GetHeight());
        return new(
            new(ToView(near + new Vector3(0, 0, depth)).X, ToView(near).Y),
            new(ToView(near + new Vector3(width, 0, 0)).X, ToView(near + new Vector3(width, height, depth)).Y));

        Vector3 ToView(Vector3 point) => Vector3.Transform(point, worldToView) * 0.5f + new Vector3(0.5f);
    }

    void FindNeighbours()
    {
        foreach (var sortable in sortables)
            if (sortable.IsDirty) sortable.Detach();
        var areas = CollectionsMarshal.AsSpan(ends);
        var endOfStill = sortables.FindLastIndex(static sortable => !sortable.IsDirty) + 1;
        for (var i = 0; i < areas.Length; i++)
        {
            var sortable = sortables[i];
            if (!sortable.IsDirty) continue;
            var starts = -Vector128.Shuffle(areas[i], Vector128.Create(2, 3, 0, 1));

            // Later ones that moved too will find this one.
            for (var j = 0; j < Math.Max(i, endOfStill); j++)
            {
                if (!Vector128.LessThanAll(starts, areas[j]) || j == i || (j > i && sortables[j].IsDirty)) continue;
                if (IsBehind(sortable, sortables[j])) sortable.PutBehind(sortables[j]);
                else sortables[j].PutBehind(sortable);
            }
        }

        foreach (var sortable in sortables) sortable.IsDirty = false;
    }

    /// <summary>Larger x and y lie farther away.</summary>
    static bool IsBehind(Sortable sortable, Sortable other)
    {
        var (a, b) = (sortable.PreviousState, other.PreviousState);
        if (a.X == b.X && a.Y == b.Y && MapUtilities.FloorEquals(a.Floor, b.Floor))
            return IsLowerInHierarchy(sortable.Object, other.Object);
        if (a.Floor != b.Floor) return a.Floor < b.Floor;

        var isFlat = a.GetHeight() == 0;
        if (isFlat != (b.GetHeight() == 0)) return isFlat;

        if (a.X >= b.X + b.Width) return true;
        if (a.X + a.Width <= b.X) return false;
        if (a.Y >= b.Y + b.Depth) return true;
        if (a.Y + a.Depth <= b.Y) return false;

        var isRamp = a.IsRamp();
        return isRamp != b.IsRamp() ? isRamp : a.X <= b.X && a.Y <= b.Y;
    }

    /// <summary>What comes earlier in the tree is drawn first, and what stands above something before it.</summary>
    static bool IsLowerInHierarchy(SceneObject a, SceneObject b)
    {
        var (depthA, depthB) = (DepthOf(a), DepthOf(b));
        if (depthA == depthB && a == b) return false;
        var isAbove = depthA < depthB;
        for (; depthA > depthB; depthA--) a = a.Parent!;
        for (; depthB > depthA; depthB--) b = b.Parent!;
        if (a == b) return isAbove;
        for (; a.Parent != b.Parent; b = b.Parent!) a = a.Parent!;
        return a.Index < b.Index;

        static int DepthOf(SceneObject o)
        {
            var depth = 0;
            for (; o.Parent != null; o = o.Parent) depth++;
            return depth;
        }
    }

    /// <summary>Numbers all that lies behind it first.</summary>
    static int SetOrder(Sortable sortable, int order)
    {
        if (sortable.IsSorted) return order;
        sortable.IsSorted = true;
        for (var i = sortable.SortablesBehind.Count - 1; i >= 0; i--)
        {
            if (sortable.SortablesBehind[i].Exists()) order = SetOrder(sortable.SortablesBehind[i], order);
            else sortable.SortablesBehind.RemoveAt(i);
        }

        sortable.SortingGroup.Order = order;
        return order + 1;
    }
}
