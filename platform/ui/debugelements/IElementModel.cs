namespace Halvark.UI.DebugElements;

/// <summary>A line of the debug menu.</summary>
public interface IElementModel;
