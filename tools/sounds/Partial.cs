namespace Sounds;

/// <summary>One pure tone of a voice, and the seconds in which it falls by 60 dB.</summary>
readonly record struct Partial(double Pitch, double Gain, double Seconds);
