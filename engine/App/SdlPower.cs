/*
 * Turns SDL's percentage into a fraction, so 55 becomes 0.55. A negative percentage means that SDL
 * knows no level, and then the result is None whatever the state.
 */
using SDL;
using static SDL.SDL3;

namespace Engine;

static unsafe class SdlPower
{
    public static Battery Battery()
    {
        int percent;
        var state = SDL_GetPowerInfo(null, &percent);
        return percent < 0 ? Engine.Battery.None : new(percent / 100f, state switch
        {
            SDL_PowerState.SDL_POWERSTATE_ON_BATTERY => BatteryStatus.Discharging,
            SDL_PowerState.SDL_POWERSTATE_CHARGING => BatteryStatus.Charging,
            SDL_PowerState.SDL_POWERSTATE_CHARGED => BatteryStatus.Full,
            _ => BatteryStatus.Unknown,
        });
    }
}
