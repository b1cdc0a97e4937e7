namespace Halvark.TechArt;

public enum FollowMode
{
    /// <summary>Time runs over the whole path.</summary>
    FullLenght = 0,

    /// <summary>Time runs between two control points.</summary>
    ClampedIndex = 1,
}
