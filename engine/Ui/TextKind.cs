/*
 * Chooses which characters a TextField accepts from typing and pasting.
 */
namespace Engine;

public enum TextKind
{
    Text,
    Integer,
    Decimal,
}
