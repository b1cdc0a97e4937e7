/*
 * Hands on one analytics event as plain values, without the platform's Event type.
 */
namespace Halvark.Ads;

public delegate void AnalyticsEventHandler(string name, string? argumentType, string? argumentValue, IReadOnlyDictionary<string, object?>? payload);
