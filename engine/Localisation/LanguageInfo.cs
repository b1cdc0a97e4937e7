/*
 * One entry of Language.All; Name is the code itself where no culture is known for it.
 */
namespace Engine;

public sealed record LanguageInfo(string Code, string Name, bool Enabled);
