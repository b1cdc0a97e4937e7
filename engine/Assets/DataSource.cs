namespace Engine;

/// <summary>Where an entry stands that is being read: in a bundle, and in one of its trees unless it is a record.</summary>
sealed record DataSource(Bundle Bundle, string Place, DataTreeBuilder? Tree = null, SceneObject? Object = null);
