/*
 * Takes finished log lines, wherever an implementation may put them.
 */
namespace Engine;

interface ILogSink
{
    void Write(LogLine line);
}
