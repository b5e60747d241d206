/*
 * Damages, locks, fills or copies the data file and checks what the service still answers and what
 * remains on disk. The usual path is to open a service, store something, close everything, let
 * Cause spoil the file and open again with the same account. A service inside the game must go on
 * answering whatever the trouble, while a shared one reports damage and leaves the file as it is.
 * Cause works on the closed file, and for most troubles on one that an earlier service has made.
 */
using System.Runtime.Versioning;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Tormelin.Service;

internal sealed class StorageTest : ServiceFixture
{
    private readonly string account = Secrets.NewKey();

    [TestCase("rubbish", true)]
    [TestCase("torn", true)]
    [TestCase("foreign", true)]
    [TestCase("uploads changed", true)]
    [TestCase("locked", false)]
    [TestCase("read-only", false)]
    [TestCase("no folder", false)]
    public void InsideTheGameNoFileKeepsItFromAnswering(string trouble, bool isSetAside)
    {
        Open().Backup(Castle);
        CloseAll();
        Cause(trouble);

        var player = Open();

        // 404 is right where the earlier castle was lost with its file, 200 where it can still be
        // read.
        Assert.That(player.Restore().Status, Is.AnyOf(200, 404));
        Assert.That(new[] { player.Post("/sessions/create").Status, player.Backup(Smaller).Status }, Is.All.EqualTo(200));
        Assert.That(player.Restore().Bytes, Is.EqualTo(Smaller));
        Assert.That(Logged, Has.Count.EqualTo(1).And.All.StartsWith(GameService.LogContext).And.None.Contains(account));
        Assert.That(File.Exists(DataFile + ".damaged"), Is.EqualTo(isSetAside));
        CloseAll();
        // A file set aside was replaced by a new one, which took Smaller. The locked file took
        // nothing and still holds Castle once CloseAll has ended the lock. The other two troubles
        // outlast closing, so they are not reopened.
        if (isSetAside || trouble == "locked")
            Assert.That(Open().Restore().Bytes, Is.EqualTo(isSetAside ? Smaller : Castle));
    }

    [Test]
    public void ASharedServiceSendsTheUploadBeforeADamagedOneAndNeverSaysThatThereIsNone()
    {
        var player = Open(GameService.OpenShared);
        foreach (byte[] castle in new[] { [7], Castle, Smaller })
            player.Backup(castle);

        Sql("UPDATE uploads SET content = x'00' WHERE content = x'0908'");
        Assert.That(player.Restore().Bytes, Is.EqualTo(Castle));

        // Only Castle, with 6 bytes, is still longer than 2; the row spoiled before now has 1. The
        // answer must be 503, since 404 would claim that there is no backup, and the older [7]
        // must not be passed off as the latest.
        Sql("UPDATE uploads SET content = x'00' WHERE length(content) > 2");
        Assert.That(player.Restore().Status, Is.EqualTo(503));
        Assert.That(Logged, Has.Count.EqualTo(1).And.None.Contains(account));
    }

    [Test]
    public void ASharedServiceLeavesADamagedFileAlone()
    {
        // No service has run yet, so the folder that Cause writes to does not exist.
        Directory.CreateDirectory(DataFolder);
        Cause("rubbish");

        Assert.That(() => GameService.OpenShared(Settings), Throws.TypeOf<SqliteException>());
        Assert.That(File.ReadAllText(DataFile), Does.StartWith("xxx"));
    }

    [Test]
    public void InsideTheGameTheFileStopsGrowing()
    {
        string defects = string.Join(',', Enumerable.Repeat($"{{'msg':'{new string('x', 6000)}'}}", 30));
        long SizeAfter(int days)
        {
            var player = Open();
            for (int day = 0; day < days; day++)
            {
                // A new account each round, so that no upload merely replaces the one before. The
                // clock stands still: a day here is just a round of about 180,000 bytes of defects
                // and 50,000 of castle.
                player.Account = Secrets.NewKey();
                Assert.That(player.Post("/defects/create", defects).Status, Is.EqualTo(200));
                Assert.That(player.Backup(new byte[50_000]).Status, Is.EqualTo(200));
            }

            CloseAll();
            // Counts all files in the folder, so growth cannot hide in one beside the data file.
            return Directory.GetFiles(DataFolder).Sum(file => new FileInfo(file).Length);
        }

        // The left side runs first and both use the same folder, so the size after 40 rounds in
        // all is held against that after 10, with a tenth to spare.
        Assert.That(SizeAfter(10) * 1.1, Is.GreaterThan(SizeAfter(30)));
    }

    [Test]
    public void AFullServiceRefusesMoreAndKeepsWhatItHas()
    {
        // Room for 12 bytes, which two castles of 6 fill. The third is still accepted, so an
        // account's older upload has to make way for its new one.
        var player = Open(settings => GameService.OpenShared(settings with { MostUploadedBytes = Castle.Length * 2 }));
        Assert.That(new[] { Castle, Castle, Castle }.Select(castle => player.Backup(castle).Status), Is.All.EqualTo(200));
        Assert.That(player.Backup(new byte[100]).Status, Is.EqualTo(413));
        Assert.That(player.Restore().Bytes, Is.EqualTo(Castle));

        player.Account = Secrets.NewKey();
        // Two more bytes would make 14, so another account is refused as well, but only for
        // uploads; its session still starts.
        Assert.That((player.Backup(Smaller).Status, player.Post("/sessions/create").Status), Is.EqualTo((413, 200)));
    }

    [Test]
    public void TheFileHoldsNoPassPhraseAndNoToken()
    {
        var player = Open();
        string signIn = player.SignIn("anna", "seven geese in a row")["ac"];
        player.Connect("facebook", "this installation");
        CloseAll();

        // Latin1 turns each byte into one character, so text can be sought in a binary file.
        // Finding ANNA proves that the search sees the stored data, without which the absences
        // would mean nothing.
        string stored = File.ReadAllText(DataFile, Encoding.Latin1);

        Assert.That(stored, Does.Contain("ANNA").And.Not.Contain("geese").And.Not.Contain(signIn).And.Not.Contain("installation"));
        Assert.That(Open().Post("/google/signin", $"{{'ac':'{signIn}'}}").Status, Is.EqualTo(200));
    }

    [Test]
    [UnsupportedOSPlatform("windows")]
    public void OnlyTheOwnerCanReadTheFileAlsoIfAnEarlierVersionMadeIt()
    {
        const UnixFileMode ownerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        Open().Backup(Castle);
        // Read while the service is open, to catch the files beside the database as a killed
        // process would leave them. ToList matters: a lazy query would read only after CloseAll.
        var killed = Directory.GetFiles(DataFolder).Select(file => (Name: file, Content: File.ReadAllBytes(file))).ToList();
        CloseAll();
        foreach (var (name, content) in killed)
        {
            File.WriteAllBytes(name, content);
            File.SetUnixFileMode(name, ownerOnly | UnixFileMode.GroupRead | UnixFileMode.OtherRead);
        }

        Open().Backup(Castle);

        // The service is still open here, which is why three files are expected and not the
        // database alone.
        Assert.That(Directory.GetFiles(DataFolder).Select(File.GetUnixFileMode), Has.All.EqualTo(ownerOnly).And.Exactly(3).Items);
    }

    [Test]
    public void GuessesAreCountedForEachAddressAlsoWhenTheyComeAtOnce()
    {
        var service = Keep(GameService.OpenShared(Settings));
        // Calls Handle directly, because the request then carries an address of the test's choice.
        int Guess(string address) =>
            (int)service.Handle(new("POST", "/larkspill/login", [], """{"code":"AAAAAA"}"""u8.ToArray(), address)).Status;

        // Of 40 guesses at once exactly 10 may reach the lookup and get 404. A count that was read
        // and raised in separate steps could let more through.
        Assert.That(ParallelEnumerable.Range(0, 40).Count(_ => Guess("one") == 404), Is.EqualTo(10));
        Assert.That(Guess("another"), Is.EqualTo(404));
    }

    /// <summary>
    /// Opens inside the game unless told otherwise. The account is the same each time, so a
    /// reopened service is asked for the same backup.
    /// </summary>
    private Player Open(Func<ServiceSettings, GameService>? open = null)
    {
        var player = Visit(Keep((open ?? GameService.OpenInGame)(Settings)));
        player.Account = account;
        return player;
    }

    private void Cause(string trouble)
    {
        switch (trouble)
        {
            case "rubbish":
                File.WriteAllText(DataFile, new string('x', 5000));
                break;
            case "torn":
                // The first 4096 bytes stay whole, so the file still begins like a database and
                // the damage lies further in.
                File.WriteAllBytes(DataFile, [.. File.ReadAllBytes(DataFile).Select((value, i) => i < 4096 ? value : (byte)0x55)]);
                break;
            case "foreign":
                Sql("DROP TABLE records; CREATE TABLE records (other)");
                CloseAll();
                break;
            case "uploads changed":
                Sql("UPDATE uploads SET content = x'00'");
                CloseAll();
                break;
            case "locked":
                // No CloseAll here, unlike the cases above: the lock lasts only while this
                // connection is open.
                Sql("BEGIN EXCLUSIVE");
                break;
            case "read-only":
                // Rights mean nothing to an administrator; this byte of the file's head makes it read-only for everybody.
                File.WriteAllBytes(DataFile, [.. File.ReadAllBytes(DataFile).Select((value, i) => i == 18 ? (byte)3 : value)]);
                break;
            default:
                Directory.Delete(DataFolder, recursive: true);
                // A file now bears the folder's name, so the folder cannot be made again.
                File.WriteAllText(DataFolder, "");
                break;
        }
    }
}
