/*
 * Builds the scene tree and keeps three derived things in step with it: the cached world matrix,
 * IsShown and the running state of components. A tree may be put together without a scene; once it
 * stands in a started one, Start creates its components, and UpdateShown passes IsShown down and
 * lets the components adjust. Moves only mark matrices stale, and LocalToWorld computes them on
 * reading. Destroy hides the whole tree, then ends it, then leaves the parent. Hooks may change
 * the tree meanwhile, so the show, hide and end walks go through ForEachStill.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A node of a scene: a place, its components and its children.</summary>
public sealed class SceneObject(string name = "")
{
    readonly List<Component> components = [];
    readonly List<SceneObject> children = [];
    Box? box;
    bool active = true;
    Vector3 position;
    Vector3 scale = Vector3.One;
    Quaternion rotation = Quaternion.Identity;
    Matrix4x4 localToWorld;
    /// <summary>
    /// Invariant: a stale object has only stale descendants, because reading a child's matrix first
    /// refreshes its parent's. Moved relies on this to stop early.
    /// </summary>
    bool isStale = true;

    public string Name { get; set; } = name;

    /// <summary>The object's own flag; see <see cref="IsShown"/>.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            if (Scene is not { IsStarted: true } || IsDestroyed) return;
            UpdateShown();
            (Parent ?? this).LayoutChanged();
        }
    }

    /// <summary>The object and its parents are active, in a running scene.</summary>
    public bool IsShown { get; private set; }

    public IReadOnlyList<Component> Components
    {
        get => components;
        init
        {
            foreach (var component in value) Add(component);
        }
    }

    public IReadOnlyList<SceneObject> Children
    {
        get => children;
        init
        {
            foreach (var child in value) Add(child);
        }
    }

    /// <summary>For those who walk through the whole tree in each frame, and change nothing meanwhile.</summary>
    internal ReadOnlySpan<Component> ComponentSpan => CollectionsMarshal.AsSpan(components);

    internal ReadOnlySpan<SceneObject> ChildSpan => CollectionsMarshal.AsSpan(children);

    public SceneObject? Parent { get; private set; }

    public Scene? Scene { get; private set; }

    /// <summary>The place among its siblings.</summary>
    public int Index
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent == null || IsDestroyed) return;
            Parent.children.Remove(this);
            // Clamped after the removal: of three children two are left, so a value of 5 puts the
            // object at 2, the end.
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            Parent.TreeChanged();
            Parent.LayoutChanged();
        }
    }

    public Vector3 Position
    {
        get => box == null ? position : new(box.Anchor + box.Position, position.Z);
        set
        {
            if (box != null)
            {
                position.Z = value.Z;
                // With a box, X and Y are kept as the distance from the anchor: for an anchor at
                // (100, 50), a value of (130, 70) stores (30, 20).
                box.Position = new Vector2(value.X, value.Y) - box.Anchor;
            }

            position = value;
            // Needed with a box too: box.Position reports nothing when X and Y stay the same and
            // only Z differs.
            Moved();
        }
    }

    public Vector3 Scale
    {
        get => scale;
        set
        {
            if (scale == value) return;
            scale = value;
            Moved();
        }
    }

    public Quaternion Rotation
    {
        get => rotation;
        set
        {
            if (rotation == value) return;
            rotation = value;
            Moved();
        }
    }

    public Vector3 Degrees
    {
        get => Numbers.Degrees(rotation);
        set => Rotation = Numbers.Turn(value);
    }

    public Vector3 WorldPosition
    {
        get => LocalToWorld.Translation;
        set => Position = Parent == null ? value : Parent.ToLocal(value);
    }

    public Quaternion WorldRotation
    {
        get => Parent == null ? rotation : Parent.WorldRotation * rotation;
        set => Rotation = Parent == null ? value : Quaternion.Inverse(Parent.WorldRotation) * value;
    }

    /// <summary>The direction of the object's z axis.</summary>
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, WorldRotation);

    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (!isStale) return localToWorld;
            localToWorld = LocalToParent;
            // Own matrix first, then the parent's: a child at x = 1 under a parent at x = 10 with
            // scale 2 comes out at 12.
            if (Parent != null) localToWorld *= Parent.LocalToWorld;
            isStale = false;
            // Counts recomputations, so a version is current only after this property was read.
            WorldVersion++;
            return localToWorld;
        }
    }

    internal Matrix4x4 LocalToParent
    {
        get
        {
            var place = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation);
            // Set last, so neither scale nor rotation touches it; Position includes a box's
            // anchor.
            place.Translation = Position;
            return place;
        }
    }

    /// <summary>Made when first named.</summary>
    public Box Box
    {
        get
        {
            if (box != null) return box;
            box = new(this) { Position = new(position.X, position.Y) };
            return box;
        }
    }

    public bool HasBox => box != null;

    public bool IsDestroyed { get; private set; }

    /// <summary>Grows with each change of <see cref="LocalToWorld"/>, once that was read.</summary>
    internal int WorldVersion { get; private set; }

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, LocalToWorld);

    /// <summary>
    /// Gives zero if the matrix has no inverse, as with a scale of 0 on one axis; setting
    /// WorldPosition under such a parent therefore sets Position to zero.
    /// </summary>
    public Vector3 ToLocal(Vector3 point) =>
        Matrix4x4.Invert(LocalToWorld, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;

    public void Add(SceneObject child)
    {
        if (child.Parent != null && !child.IsDestroyed)
        {
            // Adding an object to the parent it already has moves it to the end of the children.
            child.MoveUnder(this);
            return;
        }

        if (child.IsDestroyed) throw new InvalidOperationException($"'{child.Name}' is destroyed.");
        child.Parent = this;
        children.Add(child);
        child.Moved();
        if (Scene == null) return;

        child.EnterScene(Scene);
        TreeChanged();
        // In a scene not yet started the child is only linked; Scene.Start wakes the whole tree
        // from the root.
        if (!Scene.IsStarted || IsDestroyed) return;
        child.Start();
        LayoutChanged();
    }

    public T Add<T>(T component) where T : Component
    {
        component.Attach(this);
        components.Add(component);
        if (Scene is not { IsStarted: true } || IsDestroyed) return component;
        TreeChanged();
        component.Create();
        component.UpdateRunning();
        LayoutChanged();
        return component;
    }

    public void MoveUnder(SceneObject parent, bool keepWorld = false)
    {
        if (IsDestroyed) return;
        for (var above = parent; above != null; above = above.Parent)
        {
            if (above == this) throw new InvalidOperationException($"'{Name}' cannot stand under itself.");
        }

        // Read before the parent changes, since the world values derive from it.
        var (place, turn) = (WorldPosition, WorldRotation);
        var size = WorldScale;
        Parent?.children.Remove(this);
        Parent?.TreeChanged();
        Parent?.LayoutChanged();
        Parent = parent;
        parent.children.Add(this);
        // Asked before EnterScene: it tells whether the components still have to be created.
        var wasInert = Scene is not { IsStarted: true };
        if (parent.Scene != null && parent.Scene != Scene) EnterScene(parent.Scene);
        Moved();
        if (keepWorld)
        {
            WorldPosition = place;
            WorldRotation = turn;
            // Per axis: a world scale of 3 under a parent of 2 gives 1.5.
            Scale = size / parent.WorldScale;
        }

        parent.TreeChanged();
        if (Scene is not { IsStarted: true }) return;
        // Between two shown parents UpdateShown finds nothing to switch, so components keep
        // running without OnDisabled and OnEnabled.
        if (wasInert) Start();
        else UpdateShown();
        parent.LayoutChanged();
    }

    /// <summary>T may be an interface.</summary>
    public T? Get<T>() where T : class
    {
        if (IsDestroyed) return null;
        foreach (var component in components)
        {
            if (component is T found) return found;
        }

        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add(new T());

    /// <summary>The nearest one, from the object itself upwards.</summary>
    public T? Above<T>() where T : class
    {
        for (var o = this; o != null; o = o.Parent)
        {
            if (o.Get<T>() is { } found) return found;
        }

        return null;
    }

    /// <summary>All in the tree below, the object itself included, in tree order.</summary>
    public IEnumerable<T> Below<T>(bool inactive = false) where T : class
    {
        // Tests the object's own flag rather than IsShown, so it also works in a tree that has not
        // started.
        if (IsDestroyed || (!inactive && !active)) yield break;
        // Copied, so the caller may change the tree between two results.
        foreach (var component in components.ToArray())
        {
            if (component is T found) yield return found;
        }

        foreach (var child in children.ToArray())
        {
            foreach (var found in child.Below<T>(inactive)) yield return found;
        }
    }

    /// <summary>Acts inside the call. The object keeps its values and its parent.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        // Two passes: OnDisabled runs throughout the tree before End calls the first OnDestroyed,
        // and IsDestroyed is not yet set meanwhile.
        Hide();
        End();
        if (Parent == null || Parent.IsDestroyed) return;
        Parent.children.Remove(this);
        Parent.TreeChanged();
        Parent.LayoutChanged();
    }

    public void DestroyChildren()
    {
        // By index, since a destroyed parent keeps its children.
        for (var i = children.Count - 1; i >= 0; i--)
        {
            // Destroying one child may have removed others, leaving the list shorter than i.
            if (i < children.Count) children[i].Destroy();
        }
    }

    public override string ToString() => Name;

    internal void Remove(Component component)
    {
        components.Remove(component);
        TreeChanged();
        LayoutChanged();
    }

    internal void EnterScene(Scene scene)
    {
        Scene = scene;
        foreach (var child in children) child.EnterScene(scene);
    }

    /// <summary>Lays the tree out, then wakes its components.</summary>
    internal void Start()
    {
        Scene!.Layout?.Rebuild(this);
        var all = new List<Component>();
        Collect(all);
        // Components on inactive objects are created too, and before UpdateShown enables the tree.
        // What an OnCreated adds here is created by Add and enabled by UpdateShown.
        foreach (var component in all) component.Create();
        UpdateShown();
    }

    internal void Moved()
    {
        if (isStale) return;
        isStale = true;
        foreach (var child in children) child.Moved();
    }

    internal void Resized()
    {
        Moved();
        LayoutChanged();
    }

    internal void LayoutChanged()
    {
        // Before the start nothing is reported, since Start rebuilds the layout of the whole tree.
        if (box != null && Scene is { IsStarted: true } scene) scene.Layout?.Changed(this);
    }

    Vector3 WorldScale => Parent == null ? scale : scale * Parent.WorldScale;

    void TreeChanged()
    {
        if (Scene != null) Scene.TreeVersion++;
    }

    void Collect(List<Component> all)
    {
        all.AddRange(components);
        foreach (var child in children) child.Collect(all);
    }

    void UpdateShown()
    {
        if (IsDestroyed) return;
        IsShown = active && (Parent == null ? Scene is { IsStarted: true } : Parent.IsShown);
        TreeChanged();
        ForEachStill(components, static component => component.UpdateRunning());
        ForEachStill(children, static child => child.UpdateShown());
    }

    void Hide()
    {
        // Setting Enabled in OnDisabled then cannot switch a component on again, as UpdateRunning
        // asks for IsShown.
        IsShown = false;
        ForEachStill(components, static component => component.UpdateRunning(ending: true));
        ForEachStill(children, static child => child.Hide());
    }

    void End()
    {
        // Set before OnDestroyed runs, so in that hook Get and Below find nothing on this object.
        IsDestroyed = true;
        ForEachStill(components, static component => component.End());
        ForEachStill(children, static child => child.End());
    }

    /// <summary>For handlers that may add to the list or take from it.</summary>
    static void ForEachStill<T>(List<T> list, Action<T> act) where T : class
    {
        for (var i = 0; i < list.Count;)
        {
            var item = list[i];
            act(item);
            if (i < list.Count && ReferenceEquals(list[i], item))
            {
                i++;
                continue;
            }

            // In A, B, C the call for B at 1 may remove A: B is now at 0, so i becomes 1 and C is
            // next. Had B removed itself, C would already stand at 1 and i stays.
            var place = list.IndexOf(item);
            if (place >= 0) i = place + 1;
        }
    }
}
