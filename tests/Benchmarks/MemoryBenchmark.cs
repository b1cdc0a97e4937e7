/*
 * Measures how much memory stays taken as one player plays level after level, by subtracting a
 * reading after 30 levels from one after 40 more. Both readings come from the same player, inside
 * the callback of Offscreen.Play, so what the first levels load for good cancels out.
 */
using System.Diagnostics;
using Engine;

namespace Benchmarks;

/// <summary>A player who goes on for hours must not run out of memory: neither ours nor that of the drawing device.</summary>
static class MemoryBenchmark
{
    const int LevelsBefore = 30;
    const int Levels = 40;
    const int TapsInLevel = 20;

    public static void Run()
    {
        using var player = new LevelPlayer(level: 10);
        Offscreen.Play(Ambient.Get<Renderer>(), player.Host.App.Screen.Size, draw =>
        {
            var early = MemoryAfter(LevelsBefore);
            var late = MemoryAfter(Levels);
            Figures.Print($"memory that {Levels} more levels take", late.Managed - early.Managed, "MB", 2);
            Figures.Print("the same for the whole process", late.Process - early.Process, "MB", 30);

            (double Managed, double Process) MemoryAfter(int levels)
            {
                for (var i = 0; i < levels; i++) Play(player, draw);
                // The full collection comes first, so that garbage not yet collected does not
                // count as growth.
                var managed = GC.GetTotalMemory(forceFullCollection: true);
                using var process = Process.GetCurrentProcess();
                return (managed / 1e6, process.WorkingSet64 / 1e6);
            }
        });
    }

    static void Play(LevelPlayer player, Action draw)
    {
        player.PressPlay();
        Pass(5);
        for (var i = 0; i < TapsInLevel; i++)
        {
            player.TapTile();
            Pass(0.3);
        }

        player.Leave();
        draw();

        // Pictures are kept or given up by what is drawn.
        void Pass(double seconds)
        {
            // Time passes in whole steps of 0.3 seconds with a drawing after each: Pass(5) takes
            // 17 steps, or 5.1 seconds.
            for (; seconds > 0; seconds -= 0.3)
            {
                player.Host.Advance(0.3);
                draw();
            }
        }
    }
}
