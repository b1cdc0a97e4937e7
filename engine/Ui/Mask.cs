namespace Engine;

/// <summary>Cuts its children at its upright box.</summary>
public sealed class Mask : Component, IClip;
