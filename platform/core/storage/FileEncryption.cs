using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Halvark;

/// <summary>
/// Texts that others can neither read nor change unnoticed. The key comes from the built-in "FileEncryption"; with another
/// one the texts are lost.
/// </summary>
sealed class FileEncryption
{
    static readonly int NonceSize = AesGcm.NonceByteSizes.MaxSize;
    static readonly int TagSize = AesGcm.TagByteSizes.MaxSize;

    public static FileEncryption Current => App.Share<FileEncryption>();

    public string Key { get; set; } = JSON.DeserializeFromResources<Settings>("FileEncryption")?.Key ?? "";

    /// <summary>The nonce, the tag, then the text.</summary>
    public byte[] Encrypt(string text)
    {
        var plain = Encoding.UTF8.GetBytes(text);
        var bytes = new byte[NonceSize + TagSize + plain.Length];
        var nonce = bytes.AsSpan(0, NonceSize);
        RandomNumberGenerator.Fill(nonce);
        using var aes = CreateAES();
        aes.Encrypt(nonce, plain, bytes.AsSpan(NonceSize + TagSize), bytes.AsSpan(NonceSize, TagSize));
        return bytes;
    }

    public string Decrypt(ReadOnlySpan<byte> bytes)
    {
        if (bytes.Length < NonceSize + TagSize) throw new CryptographicException("The file is too short to be an encrypted one.");
        var plain = new byte[bytes.Length - NonceSize - TagSize];
        using var aes = CreateAES();
        aes.Decrypt(bytes[..NonceSize], bytes[(NonceSize + TagSize)..], bytes.Slice(NonceSize, TagSize), plain);
        return Encoding.UTF8.GetString(plain);
    }

    AesGcm CreateAES()
    {
        if (Key == "") throw new InvalidOperationException("Set a key in content/FileEncryption.json.");
        return new(SHA256.HashData(Encoding.UTF8.GetBytes(Key)), TagSize);
    }

    sealed record Settings(string? Key);
}
