/*
 * Levels of heat that ThermalStateCollector sends by name, not by number.
 */
namespace Halvark;

enum ThermalState
{
    Unknown = -1,
    Nominal = 0,
    Fair = 1,
    Serious = 2,
    Critical = 3,
}
