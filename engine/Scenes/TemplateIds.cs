/*
 * Numbers templates from 1 across all T, since a static field inside Template<T> would count
 * separately for each T.
 */
namespace Engine;

static class TemplateIds
{
    static int last;

    public static int Next() => Interlocked.Increment(ref last);
}
