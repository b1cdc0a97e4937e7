using Halvark.Logging;

namespace Halvark.Ads;

/// <summary>What the next advert of a unit must pay. It asks for more after a success and for less after a failure.</summary>
public sealed class CpmFloorProvider(AdUnit adUnit)
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads", "CpmFloorProvider");
    int waterfallLine, rangeSteps;

    public CpmFloorSettings? Settings { get; set; }

    /// <summary>A slot with a parent is told what the parent's advert pays. -1: there is none.</summary>
    public float BaseCpmFloor { get; set; } = -1;

    public float CpmFloor
    {
        get
        {
            var (kind, floor) = Settings switch
            {
                { Waterfall: { } waterfall } => ($"Waterfall cpm floor: line {waterfallLine} ->", waterfall.FloorAt(waterfallLine, BaseCpmFloor)),
                { Range: { } range } => ($"Range cpm floor: {rangeSteps} ->", range.MultiplierAt(rangeSteps) * BaseCpmFloor),
                _ => ("Fixed cpm floor:", BaseCpmFloor),
            };
            logger.Info?.Log($"{kind} {floor} {adUnit}");
            return floor;
        }
    }

    public void OnLoaded()
    {
        MoveRange(1);
        waterfallLine = 0;
    }

    public void OnFailedToLoad()
    {
        MoveRange(-1);
        waterfallLine++;
        if (Settings?.Waterfall?.Lines is { Count: > 0 } lines) waterfallLine %= lines.Count;
    }

    /// <summary>Steps beyond a bound are not counted, so that the first one back is felt at once.</summary>
    void MoveRange(int step)
    {
        if (Settings?.Range is not { } range) return;
        var (from, to) = (range.MultiplierAt(rangeSteps), range.MultiplierAt(rangeSteps + step));
        if (MathF.Abs(to - from) >= MathF.Max(1e-6f * MathF.Max(MathF.Abs(from), MathF.Abs(to)), 1e-12f)) rangeSteps += step;
    }
}
