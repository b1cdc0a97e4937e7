namespace Sounds;

/// <summary>One note: times in seconds, the pitch in hertz, the strength from 0 to 1.</summary>
readonly record struct Note(double At, double Length, double Pitch, double Strength)
{
    const string Names = "c d ef g a b";

    /// <summary>The pitch of a name such as "f#4"; a4 is 440 Hz.</summary>
    public static double PitchOf(string name)
    {
        var sharp = name[1] == '#' ? 1 : 0;
        var key = Names.IndexOf(name[0]) + sharp + 12 * (name[1 + sharp] - '4');
        return 440 * Math.Pow(2, (key - 9) / 12.0);
    }
}
