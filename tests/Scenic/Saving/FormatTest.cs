/*
 * Pins the bytes that the serializers and the signature give, and reads locked, old and damaged
 * saves back. The expected bytes are literals, so a changed member number or encoding fails here
 * before it makes existing saves unreadable. Checks of single items go through Write, which shows
 * their bytes as hex pairs. Those that need a world or a whole load build a SavedGame over the
 * fixture's folder, and Archive makes the zip an old save consists of.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Common.Utility;

namespace Vorn.Scenic.Tests;

/// <summary>Saves outlive the version that wrote them, so their bytes are fixed.</summary>
internal sealed class FormatTest : SaveFolderFixture
{
    [Test]
    public void ItemsAreWrittenByTheNumbersOfTheirMembers()
    {
        using var game = new SavedGame(Folder);
        var farm = new HarvestBuildingItem { DefinitionId = SavedGame.Farm, Id = 5 };
        // 0A opens member 1 with a length of 0A, ten bytes. A8-0B is 1448, which is 181 * 8 + 0:
        // member 181 as a varint, and AC-02 is 44 + 2 * 128 = 300, the definition. B5-0B is 1461,
        // or 182 * 8 + 5: member 182 as four fixed bytes, lowest first, holding the id 5.
        Assert.That(Write(farm), Is.EqualTo("0A-0A-A8-0B-AC-02-B5-0B-05-00-00-00"));
        Assert.That(Write(new ResourceItem { StockAmount = 1000 }), Does.Contain("-88-02-E8-07"));
        // A negative amount changes the wire type of member 33: 88-02 is 33 * 8 + 0, a varint,
        // while 89-02 is 33 * 8 + 1, eight fixed bytes. A reader must accept both for the same
        // member.
        Assert.That(Write(new ResourceItem { StockAmount = -1 }), Does.Contain("-89-02-FF-FF-FF-FF-FF-FF-FF-FF"));
        // False is written out as 00 and not left out, so that a loaded quest can tell it from a
        // result that was never set.
        Assert.That(Write(new QuestItem { QuestResult = false }), Does.EndWith("-C8-07-00"));
        // The list is a nested message of 7 bytes: 08-02 gives the count first, then each id
        // follows under its own tag 10, as 07 and AC-02 for 300.
        Assert.That(Write(new RepositoryItem { PersistentStockIds = [7, 300] }), Does.Contain("-A2-02-07-08-02-10-07-10-AC-02"));
    }

    [Test]
    public void ItemsWithoutADefinitionAreCounted()
    {
        using var game = new SavedGame(Folder);
        byte[] items = new ProgressProtobufSerializer().Serialize(new ResourceItem { Id = 8, DefinitionId = 99999 },
            new ResourceItem { Id = 9, DefinitionId = SavedGame.Coins });
        // The result is the number of items whose definition is unknown, here only 99999. Such an
        // item must not stop the ones after it, so item 9 still arrives.
        Assert.That(new ProgressProtobufDeserializer().Deserialize(game.World, 3, new HashSet<uint>(), items), Is.EqualTo(1));
        Assert.That(game.World.Resources.Exists(9), Is.True);
    }

    [Test]
    public void ItemsCanBeWrittenAsTextOrAsBareIds()
    {
        var coins = new ResourceItem { Id = 258, DefinitionId = SavedGame.Coins, StockAmount = 77 };
        // Four bytes each for id and definition, lowest first: 258 is 1 * 256 + 2. The stock
        // amount is lost in this form.
        Assert.That(new ProgressSashSerializer().Serialize(coins), Is.EqualTo(new byte[] { 2, 1, 0, 0, 12, 0, 0, 0 }));
        Assert.That(new ProgressJsonSerializer().Serialize(), Is.EqualTo("[]"u8.ToArray()));

        using var game = new SavedGame(Folder);
        byte[] text = new ProgressJsonSerializer().Serialize(coins);
        Assert.That(Encoding.UTF8.GetString(text), Does.StartWith("[{").And.Contain("\"P33\":77").And.Not.Contain(" "));
        new ProgressJsonDeserializer().Deserialize(game.World, 3, new HashSet<uint>(), text);
        Assert.That(game.World.Resources[258]!.StockAmount, Is.EqualTo(77));
    }

    [Test]
    public void ASaveWithAPasswordOpensOnlyWithIt()
    {
        using (var game = Open("moss").Begin())
            game.Book(SavedGame.Coins, 5).Save();
        using (var game = Open("moss").Begin())
            Assert.That(game.Stock(SavedGame.Coins), Is.EqualTo(5));

        byte[] locked = ItemArchive.Pack(new Dictionary<uint, List<byte[]>> { [3] = [[1, 2, 3]], [4] = [[]] }, "moss");
        Assert.That(ItemArchive.Unpack(locked, "moss")[0].Value, Is.EqualTo(new byte[] { 1, 2, 3 }));
        // A wrong password has to surface as InvalidDataException, the same failure as damaged
        // data, and not as wrong items.
        Assert.Throws<InvalidDataException>(() => ItemArchive.Unpack(locked, "mist"));
        Assert.Throws<InvalidDataException>(() => ItemArchive.Unpack(locked, ""));

        SavedGame Open(string password)
        {
            var game = new SavedGame(Folder);
            game.Manager.Password = password;
            return game;
        }
    }

    [Test]
    public void TheSignatureCoversTheMetaRecord()
    {
        const string Meta = """{"id":2,"hash":"d41d8cd98f00b204e9800998ecf8427e","t":1,"v":0,"k":0,"c":190}""";
        var config = new ProgressConfig(190);
        Assert.That(SignaturePacker.GenerateSignature(config, Meta), Is.EqualTo("ZjNlN2M0ZWNlY2ZlNjMyMWQ1OWRjMTVkMDUxNDkzNzI="));
        // With a key set, the signature grows from 44 to 64 characters.
        config.SetEncryption("key", "vector");
        Assert.That(SignaturePacker.GenerateSignature(config, Meta), Has.Length.EqualTo(64));
    }

    /// <summary>The first saves were two loose files, the world among them enciphered, and their items were text.</summary>
    [Test]
    public void TheOldestSavesAreStillLoaded()
    {
        byte[] world = Archive("3", """[{"i":8,"d":12,"P33":77},{"i":9,"d":99999}]""");
        var config = new ProgressConfig(190);
        config.SetEncryption("old key", "old vector");
        // SavedGame turns "old key" into "old vector" by replacing the word, so this pair matches
        // the last key handed to it below.
        var pair = config.EncryptionPairs[0];
        byte[] data = EncryptHelper.EncryptToByteArray(world, pair.EncryptKey, pair.EncryptIV);
        File.WriteAllBytes(Path.Combine(Folder, "003.data"), data);
        File.WriteAllText(Path.Combine(Folder, "003.meta"),
            $$"""{"id":4,"hash":"{{HashHelper.GetMd5Hash(data)}}","t":"acD","v":5,"k":1,"c":20}""");

        // Deciphering with a wrong key mostly throws, but now and then it yields garbage without
        // an error. Such a key is searched for and placed before the right one, so loading must go
        // on to the next key when the deciphered bytes make no sense, not only after an exception.
        string lucky = Enumerable.Range(0, 10_000).Select(number => $"key {number}").First(SeemsToFit);
        using (var game = new SavedGame(Folder, keys: ["new key", lucky, "old key"]).Begin())
            Assert.That(game.Stock(SavedGame.Coins), Is.EqualTo(77));
        // The loose pair has become 003.ppf under its old number, and the full save that Begin
        // writes adds 006 and its twin 007.
        Assert.That(Directory.GetFiles(Folder).Select(Path.GetFileName).Order(), Is.EqualTo(["003.ppf", "006.ppf", "007.ppf"]));

        // As one wrong key in 256 does.
        bool SeemsToFit(string key)
        {
            try
            {
                var other = new ProgressConfig(190);
                other.SetEncryption(key, key);
                return EncryptHelper.DecryptRijndael(data, other.EncryptionPairs[0].EncryptKey, other.EncryptionPairs[0].EncryptIV) != null;
            }
            catch (CryptographicException)
            {
                return false;
            }
        }
    }

    /// <summary>Whatever a damaged or made-up file says, reading it ends with an ordinary failure.</summary>
    [Test]
    public void NoBytesBreakTheReader()
    {
        using var game = new SavedGame(Folder);
        var building = new HarvestBuildingItem
        {
            DefinitionId = SavedGame.Farm,
            Id = 5,
            PositionTileX = 3,
            ProduceTimeFinish = long.MaxValue,
        };
        byte[] sound = new ProgressProtobufSerializer().Serialize(building, new RepositoryItem { Id = 6, PersistentStockIds = [1, 2, 3] });
        // The fixed seed repeats the same damage on every run, so a failure can be reproduced.
        var random = new Random(7);
        for (int attempt = 0; attempt < 20_000; attempt++)
        {
            // Each attempt starts from a fresh copy; otherwise the damage would add up and later
            // attempts would soon fail at the first byte.
            byte[] damaged = [.. sound];
            for (int change = 0; change < 3; change++)
                damaged[random.Next(damaged.Length)] = (byte)random.Next(256);
            try
            {
                new ProgressProtobufDeserializer().Deserialize(game.World, 6, new HashSet<uint>(), damaged);
            }
            catch (Exception failure) when (failure is InvalidDataException or IndexOutOfRangeException or OverflowException)
            {
                // The next best save gets its chance.
            }
        }
    }

    private static string Write(RootItem item) => BitConverter.ToString(new ProgressProtobufSerializer().Serialize(item));

    private static byte[] Archive(string name, string text)
    {
        using var stream = new MemoryStream();
        // The zip's directory is written only when the archive is disposed, so the bytes may be
        // taken only after this block. The entry is declared inside it and therefore closes first.
        using (var archive = new ZipArchive(stream, ZipArchiveMode.Create))
        {
            using var entry = archive.CreateEntry(name).Open();
            entry.Write(Encoding.UTF8.GetBytes(text));
        }

        return stream.ToArray();
    }
}
