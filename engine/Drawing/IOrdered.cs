namespace Engine;

/// <summary>A component with a place in the drawing order. One that is no visual itself shares the place of the visual beside it.</summary>
interface IOrdered;
