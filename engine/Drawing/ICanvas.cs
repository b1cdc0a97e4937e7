namespace Engine;

/// <summary>A sort group whose contents lie in one plane.</summary>
interface ICanvas
{
    /// <summary>Null: lies over the pictures of all cameras.</summary>
    Camera? Camera { get; }

    /// <summary>Stands in its scene like any other object.</summary>
    bool InWorld { get; }

    /// <summary>Inside another one: sorted among the contents of the outermost canvas, not within what lies around it.</summary>
    bool OverridesSorting { get; }

    /// <summary>False: pointers meet nothing in it.</summary>
    bool CatchesPointer { get; }
}
