namespace Halvark;

/// <summary>Times that a tool of the system records, each from its start to its stop. Only while telemetry is on.</summary>
sealed class TraceReporter
{
    const string ClassName = "com.halvark.telemetry.AndroidPerformanceWrapper";

    bool isEnabled;

    public void SetEnabled(bool enable)
    {
        if (enable || isEnabled) Plugins.Call(ClassName, "setEnabled", enable);
        isEnabled = enable;
    }

    public void Start(string name) => Call("startTrace", name);

    public void Stop(string name) => Call("stopTrace", name);

    public void SetAttribute(string name, string attribute, string value) => Call("setAttribute", name, attribute, value);

    public void SetMetric(string name, string metric, long value) => Call("setMetric", name, metric, value);

    void Call(string method, params object?[] arguments)
    {
        if (isEnabled) Plugins.Call(ClassName, method, arguments);
    }
}
