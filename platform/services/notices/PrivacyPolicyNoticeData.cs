/*
 * Reads the link and translation keys of a privacy notice out of a loose dictionary at each
 * access. A null dictionary, a missing key or a null value yields null.
 */
namespace Halvark;

/// <summary>What a notice of the privacy policy holds.</summary>
public sealed class PrivacyPolicyNoticeData(IReadOnlyDictionary<string, object?>? data)
{
    public string? Url => Get("url");

    public string? TitleTranslationKey => Get("title_translation_key");

    public string? BodyTranslationKey => Get("body_translation_key");

    public string? ButtonOkTranslationKey => Get("button_ok_translation_key");

    public string? ButtonViewPolicyTranslationKey => Get("button_view_policy_translation_key");

    string? Get(string key) => data?.GetValueOrDefault(key)?.ToString();
}
