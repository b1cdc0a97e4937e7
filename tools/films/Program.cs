/*
 * Draws the Journey scene into numbered pictures and puts its music beside them, as the bundle
 * tool's film command reads them.
 */
using Engine;
using Films;

const int Rate = 12;

if (args is not [var folder])
{
    Console.Error.WriteLine("Usage: dotnet run --project tools/films -- <folder for the pictures>");
    return 1;
}

Directory.CreateDirectory(folder);
using var host = new TestHost(new() { View = new(450, 800) });
host.Show(Journey.Template);
for (var i = 0; i < Journey.Seconds * Rate; i++)
{
    // 8 seconds at 12 pictures each give 000.png to 095.png; the zeros keep the order of names
    // that of time.
    host.Draw().Save(Path.Combine(folder, $"{i:000}.png"));
    host.Advance(1.0 / Rate);
}

File.Copy(Path.Combine(AppContext.BaseDirectory, "content", "sounds", Journey.Music), Path.Combine(folder, "sound.ogg"), overwrite: true);
return 0;
