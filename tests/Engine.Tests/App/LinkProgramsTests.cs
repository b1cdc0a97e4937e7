/*
 * Checks the lookup of programs for a kind of link in mimeinfo.cache files, read from a list of
 * folders of which one does not exist.
 */
namespace Engine.Tests;

public class LinkProgramsTests
{
    [Fact]
    public void A_program_that_takes_a_kind_of_link_is_found_where_desktops_list_it()
    {
        using var host = new TestHost();
        var folder = host.App.Files.DataFolder;
        var programs = new LinkPrograms([Path.Combine(folder, "missing"), folder]);
        Assert.False(programs.Take("mailto"));

        host.App.Files.Write(Path.Combine(folder, "mimeinfo.cache"), "[MIME Cache]\nx-scheme-handler/mailto=mail.desktop;\nx-scheme-handler/sms=\n");
        // The same object finds the new file, so the earlier no was not kept. An entry without
        // programs does not count, and "mail" must not match the start of "mailto".
        Assert.Equal((true, false, false), (programs.Take("mailto"), programs.Take("sms"), programs.Take("mail")));
    }
}
