namespace Engine;

/// <summary>What objects tell the layout of their boxes.</summary>
interface ILayout
{
    /// <summary>Size, children or activity changed.</summary>
    void Changed(SceneObject o);

    /// <summary>Lays out a tree that was just added.</summary>
    void Rebuild(SceneObject tree);
}
