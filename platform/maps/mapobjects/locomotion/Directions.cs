/*
 * Numbers the headings in steps of 45 degrees; Direction casts rounded angles to them and divides
 * by Count.
 */
namespace Halvark.Corvel.Parlo.Maps.MapObjects.Locomotion;

/// <summary>Anticlockwise, seen from above.</summary>
public enum Directions
{
    Forward = 0,
    LeftForward = 1,
    Left = 2,
    LeftBack = 3,
    Back = 4,
    RightBack = 5,
    Right = 6,
    RightForward = 7,
    Count = 8,
}
