/*
 * Checks how FileDownloader turns a URL into a local path, a parsed document or a texture. Each
 * test makes a TestHost, registers answers on its web, starts downloads and lets Complete or
 * Advance run the frames in which they finish. The number of recorded requests then tells whether
 * a result came from the network, from disk or from memory. An answer registered later for the
 * same address takes the place of the earlier one, and several tests rely on this to let a failed
 * address recover.
 */
using System.IO.Compression;
using System.Text;
using Engine;

namespace Halvark.Tests;

public class FileDownloaderTests
{
    /// <summary>
    /// The dot in the query matters: taking the extension of the whole text would give ".0", while
    /// the tests expect ".json" from the path alone.
    /// </summary>
    const string Url = "https://files.invalid/pack_1.json?v=2.0";

    [Fact]
    public void A_file_is_fetched_once_and_again_when_it_was_deleted()
    {
        using var host = new TestHost();
        // The delay keeps the first request on its way while the second call is made, so that call
        // has to join it.
        host.Web.On("GET", Url, _ => WebAnswer.Received(200, "levels"), delay: 1);
        var progress = new List<float>();

        var first = FileDownloader.Instance.DownloadFile(Url, progress.Add);
        var joined = FileDownloader.Instance.DownloadFile(Url);
        var path = host.Complete(first)!;
        Assert.Equal(path, host.Complete(joined));
        Assert.Equal(path, host.Complete(FileDownloader.Instance.DownloadFile(Url)));
        // Three calls, one request: the second joined the first, and the third found the file on
        // disk.
        Assert.Single(host.Web.Requests);
        host.Advance(0.2);
        Assert.Equal((0, 1), (progress[0], progress[^1]));

        // A remembered path is not enough. The next call has to notice that the file is gone and
        // fetch it again.
        File.Delete(path);
        Assert.Equal("levels", File.ReadAllText(host.Complete(FileDownloader.Instance.DownloadFile(Url))!));
    }

    [Fact]
    public void A_failed_file_is_tried_again_at_the_next_request()
    {
        using var host = new TestHost();
        host.Web.On("GET", Url, _ => WebAnswer.Received(404, "no such file"));
        Assert.Null(host.Complete(FileDownloader.Instance.DownloadFile(Url)));

        // An empty body with status 200 still counts as a file, because DownloadFile does not
        // judge contents. DownloadDocument does, as its own test shows.
        host.Web.On("GET", Url, _ => WebAnswer.Received(200, ""));
        Assert.NotNull(host.Complete(FileDownloader.Instance.DownloadFile(Url)));
    }

    [Fact]
    public void Once_the_program_ends_no_other_file_is_begun()
    {
        using var host = new TestHost();
        host.Web.On("GET", Url, _ => WebAnswer.Received(200, "levels"));
        host.Frame(0);
        FetchAll().Forget();
        host.Frame(0.02);
        Assert.Single(host.Web.Requests);

        // The loop in FetchAll still has four parts to ask for when the program ends, and none of
        // them may reach the web.
        using var next = host.Restart();
        Assert.Single(host.Web.Requests);

        static async Task FetchAll()
        {
            for (var i = 0; i < 5; i++) await FileDownloader.Instance.DownloadFile($"{Url}&part={i}");
        }
    }

    /// <summary>
    /// In order: a login page in place of the document, nothing at all, JSON that is cut off, good
    /// JSON with text after it, and good JSON that the caller's check turns down.
    /// </summary>
    [Theory]
    [InlineData("<html>Log in to this network</html>")]
    [InlineData("")]
    [InlineData("""{"levels": 5""")]
    [InlineData("""{"levels": 5}<html>""")]
    [InlineData("""{"error": 5}""")]
    public void A_document_of_no_use_is_fetched_anew(string useless)
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        host.Web.On("GET", Url, _ => WebAnswer.Received(200, useless));
        Assert.Null(Load());
        host.Web.On("GET", Url, _ => WebAnswer.Received(200, """{"levels": 5}"""));
        Assert.Equal(5, Load()!["levels"]);

        // One that was good, and is damaged now, at once.
        File.WriteAllText(FileDownloader.Instance.LocalFilenameForUrl(Url), useless);
        Assert.Equal(5, Load()!["levels"]);
        // One request brought the useless text, one the good document, and one replaced the
        // damaged copy. The last Load met the damage and fetched anew within a single call.
        Assert.Equal(3, host.Web.Requests.Count);

        // The check passed along belongs to validation: without it, {"error": 5} would parse as a
        // dictionary and be accepted.
        Dictionary<string, int>? Load() =>
            host.Complete(FileDownloader.Instance.DownloadDocument<Dictionary<string, int>>(Url, document => document.ContainsKey("levels")));
    }

    [Fact]
    public void Three_files_travel_at_a_time()
    {
        using var host = new TestHost();
        host.Web.On("GET", "https://files.invalid/a", _ => WebAnswer.Received(200, "a"), delay: 1);
        for (var i = 0; i < 5; i++) _ = FileDownloader.Instance.DownloadFile($"https://files.invalid/a?{i}");

        // Answers take one second. At 0.9 the first three are still travelling and two wait; by
        // 1.4 the three are done and the other two have been sent.
        host.Advance(0.9);
        Assert.Equal(3, host.Web.Requests.Count);
        host.Advance(0.5);
        Assert.Equal(5, host.Web.Requests.Count);
    }

    [Theory]
    [InlineData("https://files.invalid/pack.json.gz", ".gz")]
    [InlineData("https://files.invalid/pack.json.gz?v=2", ".gz")]
    [InlineData(Url, ".json")]
    [InlineData("https://files.invalid/pack", "")]
    public void Packed_files_are_unpacked_whatever_the_query(string url, string extension)
    {
        using var host = new TestHost();
        var packed = new MemoryStream();
        // The zip stream is disposed before the handler reads the bytes, since the end of the
        // packed data is written only then.
        using (var zip = new GZipStream(packed, CompressionMode.Compress, leaveOpen: true)) zip.Write("levels"u8);
        host.Web.On("GET", url, _ => WebAnswer.Received(200, extension == ".gz" ? packed.ToArray() : Encoding.UTF8.GetBytes("levels")));

        var path = host.Complete(FileDownloader.Instance.DownloadFile(url))!;

        // The name follows the path of the URL, so an unpacked file still ends in ".gz" although
        // it holds plain text.
        Assert.Equal(extension, Path.GetExtension(path));
        Assert.Equal("levels", File.ReadAllText(path));
    }

    [Fact]
    public void A_local_path_is_taken_only_inside_the_data_folder()
    {
        using var host = new TestHost();
        var files = FileDownloader.Instance;
        var own = Path.Combine(host.App.Files.DataFolder, "pack.json");

        // The path comes back unchanged, though the test never wrote a file there.
        Assert.Equal(own, host.Complete(files.DownloadFile(own)));
        Assert.Null(host.Complete(files.DownloadFile("/etc/passwd")));
        // This path begins with the data folder and then climbs out of it, so comparing the
        // beginning of the raw text would not be enough.
        Assert.Null(host.Complete(files.DownloadFile($"{host.App.Files.DataFolder}/../preferences.json")));
    }

    [Fact]
    public void Built_in_files_and_those_of_earlier_versions_are_served_from_disk()
    {
        using var host = new TestHost();
        var files = FileDownloader.Instance;
        Assert.StartsWith("{", File.ReadAllText(host.Complete(files.DownloadFile("resources://GameServerConfig"))!));
        // They need no place on the disk.
        Assert.False(Directory.Exists(files.DownloadPath));

        Directory.CreateDirectory(files.DownloadPath);
        // The stored name is the URL with ":", "/" and "." turned into "_", followed by the
        // extension. Changing that scheme would orphan files already on disk.
        File.WriteAllText(Path.Combine(files.DownloadPath, "https___files_invalid_old_json.json"), "old");
        Assert.Equal("old", File.ReadAllText(host.Complete(files.DownloadFile("https://files.invalid/old.json"))!));
        Assert.Empty(host.Web.Requests);
    }

    [Fact]
    public void Pictures_are_shared_until_they_are_forgotten_and_broken_ones_give_nothing()
    {
        const string Dot = "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==";
        using var host = new TestHost();
        host.Web.On("GET", "https://files.invalid/dot.png", _ => WebAnswer.Received(200, Convert.FromBase64String(Dot)));
        host.Web.On("GET", "https://files.invalid/broken.png", _ => WebAnswer.Received(200, "no picture"));

        var first = Load("https://files.invalid/dot.png")!;
        Assert.Same(first, Load("https://files.invalid/dot.png"));
        // Only the texture in memory is forgotten. The file stays, so the next load makes a new
        // object without a new request.
        Assert.True(FileDownloader.Instance.RemoveFromCache("https://files.invalid/dot.png"));
        Assert.NotSame(first, Load("https://files.invalid/dot.png"));
        Assert.Null(Load("https://files.invalid/broken.png"));
        // One request for each address: the dot was loaded three times but fetched once.
        Assert.Equal(2, host.Web.Requests.Count);

        host.Web.On("GET", "https://files.invalid/broken.png", _ => WebAnswer.Received(200, Convert.FromBase64String(Dot)));
        // Neither a broken picture nor, further down, a missing one is remembered as a failure;
        // the next load asks the web again.
        Assert.NotNull(Load("https://files.invalid/broken.png"));

        Assert.Null(Load("https://files.invalid/late.png"));
        host.Web.On("GET", "https://files.invalid/late.png", _ => WebAnswer.Received(200, Convert.FromBase64String(Dot)));
        Assert.NotNull(Load("https://files.invalid/late.png"));

        Texture? Load(string url) => host.Complete(FileDownloader.Instance.DownloadTexture(url));
    }
}
