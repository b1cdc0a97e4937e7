namespace Halvark.Corvel.Parlo.Maps.Data;

/// <summary>A thing whose top has a height above the floor at each corner. Left and back are the sides of low X and low Y.</summary>
public interface IGrid3D : IGrid2D
{
    float LeftBack { get; set; }
    float LeftFront { get; set; }
    float RightFront { get; set; }
    float RightBack { get; set; }

    [Flags]
    enum Corner
    {
        LeftBack = 1,
        LeftFront = 2,
        RightFront = 4,
        RightBack = 8,
    }

    enum Edge
    {
        None = 0,
        Left = Corner.LeftBack | Corner.LeftFront,
        Front = Corner.LeftFront | Corner.RightFront,
        Right = Corner.RightFront | Corner.RightBack,
        Back = Corner.LeftBack | Corner.RightBack,
    }
}
