/*
 * Checks how FileAppenderBase opens its file: making missing folders, appending, and trying again
 * while someone else holds the file. The nested Plain opens a stream for each Write and closes it
 * afterwards, and it counts the attempts through its TryCreateFileStream override. Each test works
 * in a temporary folder of its own, which TearDown deletes.
 */
using Common.Logging;

namespace Common.Tests;

public sealed class FileAppenderTest
{
    private string folder = "";

    [SetUp]
    public void SetUp() => folder = Directory.CreateTempSubdirectory().FullName;

    [TearDown]
    public void TearDown() => Directory.Delete(folder, recursive: true);

    [Test]
    public void MakesTheFolderAndAppends()
    {
        using var appender = new Plain(Path.Combine(folder, "logs", "a.txt"), new() { CreateDirs = true, ConcurrentWriteAttempts = 1 });
        appender.Write("one ");
        appender.Write("two");
        Assert.That(File.ReadAllText(appender.FileName), Is.EqualTo("one two"));
    }

    /// <summary>
    /// The file is freed just before the third attempt. Three attempts therefore succeed, one gives
    /// up too early, and with concurrent writes off there is no second attempt whatever the number
    /// says.
    /// </summary>
    [TestCase(true, 3, true)]
    [TestCase(true, 1, false)]
    [TestCase(false, 3, false)]
    public void TriesAgainWhileAnotherHoldsTheFile(bool concurrentWrites, int attempts, bool succeeds)
    {
        string file = Path.Combine(folder, "a.txt");
        // FileShare.None makes other attempts to open the file fail with an IOException for as
        // long as the holder is open.
        using var holder = new FileStream(file, FileMode.Create, FileAccess.Write, FileShare.None);
        using var appender = new Plain(file, new()
        {
            ConcurrentWrites = concurrentWrites,
            ConcurrentWriteAttempts = attempts,
            ConcurrentWriteAttemptDelay = 1,
        })
        {
            BeforeAttempt = attempt =>
            {
                if (attempt == 3)
                    holder.Dispose();
            },
        };
        Assert.That(() => appender.Write("x"), succeeds ? Throws.Nothing : Throws.InstanceOf<IOException>());
    }

    private sealed class Plain(string fileName, FileAppenderParameters parameters) : FileAppenderBase(fileName, parameters)
    {
        private int attempts;

        public Action<int> BeforeAttempt { get; init; } = _ => { };

        public void Write(string text)
        {
            // Disposing the writer also closes the stream, so the next Write can open the file
            // again.
            using var writer = new StreamWriter(CreateFileStream(allowConcurrentWrite: true));
            writer.Write(text);
        }

        protected override FileStream TryCreateFileStream(bool allowConcurrentWrite)
        {
            // Runs before the real attempt, so the callback can free the file in time. The count
            // starts at 1 and is not reset between writes.
            BeforeAttempt(++attempts);
            return base.TryCreateFileStream(allowConcurrentWrite);
        }

        /// <summary>
        /// Nothing to close, as no stream outlives a Write.
        /// </summary>
        public override void Close() { }

        public override bool GetFileInfo(ref DateTime lastWriteTime, ref long fileLength) => false;
    }
}
