/*
 * Names the two states of AdVisuals, without and with its film picture.
 */
namespace Tiles;

public enum AdVisualsUIStates
{
    Disabled,
    Enabled,
}
