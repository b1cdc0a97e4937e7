/*
 * Wires the devices to SDL, the system clock and the console; window, sound and web come into
 * being only when their factories are called.
 */
namespace Engine;

static class RealDevices
{
    public static Devices Create() => new()
    {
        OpenWindow = options => new SdlWindow(options),
        OpenSound = () => new SdlSoundDevice(),
        OpenWeb = (_, mainThread) => new Web(mainThread),
        Jobs = new(atOnce: false),
        UtcNow = () => DateTimeOffset.UtcNow,
        TimeZone = TimeZoneInfo.Local,
        Battery = SdlPower.Battery,
        Random = new(),
        Log = Engine.Log.ToConsole,
    };
}
