namespace Engine;

/// <summary>Cuts everything below it at the upright rectangle around its box.</summary>
interface IClip;
