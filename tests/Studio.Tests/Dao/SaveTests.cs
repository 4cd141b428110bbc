/*
 * Saves small progress objects through ProgressDao, harms or blocks the files in between, and
 * checks which save is loaded and which contents survive. A save can be in three places: the main
 * file, the backup beside it and a copy in the preferences. CreateDao builds a new object for each
 * call, so a load through it depends on the disk and not on what an earlier one remembers. The
 * last tests use the storage classes below ProgressDao directly.
 */
using System.Text;
using AppVersion;
using Dao;
using Newtonsoft.Json;

namespace Studio.Tests.Dao;

/// <summary>Each accident that can happen to the files of a saved game, and the save that is loaded afterwards.</summary>
public sealed class SaveTests : IDisposable
{
    private const string Name = "game.bin";

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly LogRecorder _log = new();
    /// <summary>
    /// Read when a dao is created and when GetBytes builds its expected contents, so a change
    /// affects only what comes after it.
    /// </summary>
    private Version _version = new(1, 0, 0);

    private string Folder => _loop.Module<DataFolder>().Path;

    private string Main => Path.Combine(Folder, Name);

    private string Backup => Main + ".bak";

    /// <summary>The preferences hold a copy of the saved game.</summary>
    private string Copy => Path.Combine(Folder, "preferences.SaveData");

    public void Dispose()
    {
        _log.Dispose();
        _loop.Dispose();
    }

    /// <summary>Each accident, and which of the saves 1, 2 and 3 is loaded after it.</summary>
    public static TheoryData<string, Action<SaveTests>, int?> Accidents => new()
    {
        { "nothing", _ => { }, 3 },
        { "cut off in the header", test => Cut(test.Main, 7), 3 },
        { "cut off in the payload", test => Cut(test.Main, 20), 3 },
        { "zeros over a value and its name", test => Blank(test.Main, 17..^1), 3 },
        { "another letter in a name", test => Misspell(test.Main), 3 },
        { "emptied", test => Cut(test.Main, 0), 3 },
        { "a foreign file", test => File.WriteAllText(test.Main, "\u007fELF, or something of that kind"), 3 },
        { "read-only", test => Lock(test.Main, test.Backup), 3 },
        { "gone", test => File.Delete(test.Main), 3 },
        { "damaged, and the copy is an old one", test => { Misspell(test.Main); test.WriteCopy(1); }, 2 },
        { "damaged, and the copy too", test => { Misspell(test.Main); Cut(test.Copy, 100); }, 2 },
        { "damaged, and the backup too", test => { Misspell(test.Main); Misspell(test.Backup); }, 3 },
        { "both files gone", test => { File.Delete(test.Main); File.Delete(test.Backup); }, 3 },
        { "only backup and copy damaged", test => { Misspell(test.Backup); Cut(test.Copy, 0); }, 3 },
        { "an older one put in its place", test => File.WriteAllBytes(test.Main, test.GetBytes(1)), 1 },
        { "everything damaged", test => test.CreateDao().DamageLocalSave(), null },
        { "one value is nonsense in every copy", test => test.WriteNonsense(), 3 },
    };

    [Theory]
    [MemberData(nameof(Accidents))]
    public void The_newest_whole_save_is_loaded_and_nothing_newer_or_damaged_is_written_over(string accident,
        Action<SaveTests> happen, int? loaded)
    {
        // The name has no other part in the test than to label the case.
        Assert.NotEmpty(accident);

        // Afterwards the main file and the copy hold 3 and the backup holds 2, which explains the
        // expected numbers: with main file and copy damaged 2 is left, with main file and backup
        // damaged it is 3.
        Save(1, 2, 3);
        happen(this);
        // Taken after the accident, so that what the accident itself destroyed is not expected to
        // survive.
        var contentsBefore = ReadAllSaves();

        Assert.Equal(loaded, CreateDao().Load()?.Number);

        var dao = CreateDao();
        dao.Load();
        // Two saves are needed, since after a single one the previous main file could still be
        // there as the backup. What is found after the second was put aside on purpose.
        Assert.True(dao.SaveImmediate(CreateProgress(4)));
        Assert.True(dao.SaveImmediate(CreateProgress(5)));
        Assert.Equal(5, CreateDao().Load()?.Number);

        // Only the loaded save and older ones may be gone.
        var replaceable = Enumerable.Range(1, loaded ?? 0).Select(number => Convert.ToBase64String(GetBytes(number)));
        // If 2 was loaded, the contents of 1 and 2 may be gone, but a damaged 3 must still be in
        // some file. If nothing was loaded, everything must still be there.
        Assert.Empty(contentsBefore.Except(ReadAllSaves()).Except(replaceable));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_save_that_fails_says_so_once_and_leaves_the_last_one(bool savesOnThread)
    {
        Save(1, 2);
        var dao = CreateDao();

        // A folder is in the way of the new file.
        Directory.CreateDirectory(Main + ".tmp");
        Assert.False(TrySave(3));
        Assert.False(TrySave(3));
        // Two attempts failed but only one message is logged. The 12 bytes are those of
        // {"Number":3}, as Steps is null and left out.
        Assert.Contains("[ProgressDao] Save f: game.bin s: 12B", Assert.Single(_log.Texts));
        Assert.True(dao.HasFireSaveImmediateException);
        Assert.Equal(2, CreateDao().Load()?.Number);

        Directory.Delete(Main + ".tmp");
        // Removes the whole folder along with the obstacle, so the next save has to create it
        // again.
        Directory.Delete(Folder, recursive: true);
        Assert.True(TrySave(4));
        Assert.Equal(4, CreateDao().Load()?.Number);

        bool TrySave(int number)
        {
            if (!savesOnThread)
                return dao.SaveImmediate(new Progress { Number = number });

            // This way returns no result, so the outcome is read from SaveErrorMessage after
            // waiting. It must be null again once a save succeeds after a failure, as the same dao
            // is used throughout.
            dao.Save(new Progress { Number = number });
            dao.WaitForSave();
            return dao.SaveErrorMessage is null;
        }
    }

    [Fact]
    public void A_save_waits_for_a_program_that_blocks_the_file_for_a_moment()
    {
        // A folder in the place of the file makes writing fail until the timer removes it after
        // 100 milliseconds, so the save succeeds only if it tries again for that long.
        Directory.CreateDirectory(Main);
        using var end = new Timer(_ => Directory.Delete(Main), null, dueTime: 100, Timeout.Infinite);

        Assert.True(CreateDao().SaveImmediate(CreateProgress(1)));
    }

    [Fact]
    public void A_save_that_is_still_written_holds_what_was_there_and_lets_no_other_pass()
    {
        var dao = CreateDao();
        var progress = new Progress { Number = 1 };
        dao.Save(progress);
        // Changed while the save is under way: the file must still get 1, so the content has to be
        // fixed when Save is called.
        progress.Number = 2;
        Assert.False(dao.SaveImmediate(progress));

        dao.WaitForSave();
        Assert.Equal(1, CreateDao().Load()?.Number);
        Assert.True(dao.SaveImmediate(progress));
        Assert.Equal(2, CreateDao().Load()?.Number);
    }

    [Fact]
    public void A_save_that_turns_up_after_a_new_game_has_begun_is_kept()
    {
        var dao = CreateDao();
        Assert.Null(dao.Load());

        // Another dao writes this save after the first one has found nothing. Since 1 is greater
        // than 0, IsNewer holds for it, and it must be set aside before the two saves push it out
        // of main file and backup.
        Save(1);
        dao.SaveImmediate(CreateProgress(0));
        dao.SaveImmediate(CreateProgress(0));
        Assert.Equal(GetBytes(1), File.ReadAllBytes(Main + ".newer"));
    }

    [Fact]
    public void Behind_a_link_the_real_file_is_saved()
    {
        Save(1);
        var real = Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, "elsewhere")).FullName, "mine");
        File.Move(Main, real);
        File.CreateSymbolicLink(Main, real);

        // Replacing the link itself would leave the real file at 1; the saves must follow the link
        // to its target.
        Save(2, 3);

        Assert.Equal(GetBytes(3), File.ReadAllBytes(real));
        Assert.Equal(3, CreateDao().Load()?.Number);
    }

    [Fact]
    public void A_save_from_a_newer_version_is_read_and_kept()
    {
        _version = new Version(2, 1, 0);
        Save(7);
        _version = new Version(1, 0, 0);
        var newer = File.ReadAllBytes(Main);

        var dao = CreateDao();
        Assert.Equal(7, dao.Load()?.Number);

        // Two saves again, so that the newer file can survive only under the name that carries its
        // version.
        dao.SaveImmediate(new Progress { Number = 8 });
        dao.SaveImmediate(new Progress { Number = 9 });
        Assert.Equal(newer, File.ReadAllBytes(Main + ".v2.1.0"));
    }

    [Fact]
    public void Bytes_of_an_old_version_are_brought_up_to_date_on_the_disk_too()
    {
        Save(1);
        _version = new Version(1, 2, 0);

        // Tenfold turns 1 into 10. The second load below would give 100 if the migrated bytes had
        // not been stored with the new version.
        Assert.Equal(10, CreateDao(new Tenfold()).Load()?.Number);
        Assert.Equal(_version, VersionedBytes.ConvertFromBytes(File.ReadAllBytes(Main))!.Version);
        Assert.Equal(10, CreateDao(new Tenfold()).Load()?.Number);
    }

    [Fact]
    public void A_save_on_a_thread_completes_on_the_loop_unless_it_is_broken_off()
    {
        var store = new VersionedBytesStorageAsyncDao(Name);
        var completed = 0;
        store.SaveCompleted += () => completed++;

        store.Save(new VersionedBytes(new Version(0, 13), "{}"u8.ToArray()));
        // Completion is reported while the loop runs a frame, so frames are run until it arrives,
        // for at most 20 seconds.
        SpinWait.SpinUntil(() =>
        {
            _loop.RunFrame(0);
            return completed > 0;
        }, TimeSpan.FromSeconds(20));
        Assert.Equal(1, completed);
        Assert.False(store.IsSaveInProgress);
        // Pins the exact bytes on the disk: a change of this layout would make existing saves
        // unreadable.
        Assert.Equal(Convert.FromHexString("000000000D00000000000000020000007B7D"), File.ReadAllBytes(Main));
        Assert.Equal("{}"u8.ToArray(), store.LoadBackup()!.Data);

        // Ten million bytes take long enough to write that Break comes while the save is probably
        // still running.
        store.Save(new VersionedBytes(new Version(1, 0), new byte[10_000_000]));
        store.Break();
        Assert.False(store.IsSaveInProgress);

        // NoMigration more is written.
        var size = new FileInfo(Main).Length;
        // Whatever size the file had after Break, it must not change any more, or a thread would
        // still be writing.
        _loop.RunVirtual(1);
        Assert.Equal(size, new FileInfo(Main).Length);
    }

    [Fact]
    public void Raw_bytes_go_back_to_the_save_before_one_that_was_broken_off()
    {
        var store = new BytesStorageAsyncDao(Name);
        store.SaveImmediate([1]);
        store.SaveImmediate([2]);
        Assert.Equal([2], store.Load()!);

        // A leftover temporary file is the sign of a save that was broken off. Load then distrusts
        // the main file too, returns the backup, and leaves the backup as the only file.
        File.WriteAllBytes(Main + ".tmp", [3]);
        Assert.Equal([1], store.Load()!);
        Assert.Equal([Backup], Directory.GetFiles(Folder));
    }

    /// <summary>
    /// The file has to be longer than the given length, as SetLength would otherwise extend it.
    /// </summary>
    private static void Cut(string path, int length)
    {
        using var file = File.OpenWrite(path);
        file.SetLength(length);
    }

    /// <summary>
    /// Keeps the size of the file, so the damage can't be noticed by the length.
    /// </summary>
    private static void Blank(string path, Range part)
    {
        var bytes = File.ReadAllBytes(path);
        bytes.AsSpan(part).Clear();
        File.WriteAllBytes(path, bytes);
    }

    /// <summary>
    /// On Unix this removes the write permission of the files but not of their folder, so they can
    /// still be replaced or deleted.
    /// </summary>
    private static void Lock(params string[] paths)
    {
        foreach (var path in paths)
            File.SetAttributes(path, FileAttributes.ReadOnly);
    }

    /// <summary>
    /// Turns Number into Oumber. The JSON stays valid and equally long, and a parser would just
    /// ignore the unknown name, so it takes the checksum to notice the damage.
    /// </summary>
    private static void Misspell(string path)
    {
        var bytes = File.ReadAllBytes(path);
        bytes[bytes.AsSpan().IndexOf("Number"u8)]++;
        File.WriteAllBytes(path, bytes);
    }

    /// <summary>As long as a real saved game, since the copy in the preferences is never short.</summary>
    private static Progress CreateProgress(int number) => new() { Steps = [.. new int[2000]], Number = number };

    /// <summary>Returns the contents of the file with this save.</summary>
    private byte[] GetBytes(int number)
    {
        // Must give the same bytes as a save through ProgressDao, in the same order: JSON, then
        // checksum, then version. The comparisons with whole files depend on it.
        var json = Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(CreateProgress(number)));
        return VersionedBytes.ConvertToBytes(new VersionedBytes(_version, JsonChecksum.Add(json)));
    }

    /// <summary>Returns the contents of all files that hold saves, in the encoding of the copy.</summary>
    private string[] ReadAllSaves()
    {
        var files = Directory.GetFiles(Folder, Name + "*").Select(File.ReadAllBytes).Select(Convert.ToBase64String);
        var copies = Directory.GetFiles(Folder, "preferences.SaveData*").Select(File.ReadAllText);
        // An emptied file holds nothing worth keeping, and its empty text would otherwise count as
        // a lost save.
        return [.. files.Concat(copies).Where(static text => text.Length > 0)];
    }

    private void WriteCopy(int number) => File.WriteAllText(Copy, Convert.ToBase64String(GetBytes(number)));

    /// <summary>Leaves a single save, in which one of the steps is no number.</summary>
    private void WriteNonsense()
    {
        // With the other two gone, the 3 can come only from this file, which has no checksum. Its
        // bytes differ from those of a regular save 3, so the test also demands that they are
        // kept.
        File.Delete(Backup);
        File.Delete(Copy);
        File.WriteAllBytes(Main, VersionedBytes.ConvertToBytes(
            new VersionedBytes(_version, """{"Steps":[1,"two",{"three":[]}],"Number":3}"""u8.ToArray())));
    }

    private void Save(params int[] numbers)
    {
        var dao = CreateDao();
        foreach (var number in numbers)
            Assert.True(dao.SaveImmediate(CreateProgress(number)));
    }

    private ProgressDao CreateDao(IDaoMigration? migration = null)
    {
        var container = new Container(_loop.Stage.Active);
        container.Bind(new JsonSerializerSettings());
        var converter = new JsonVersionedByteConverter<Progress>();
        container.Inject(converter);
        // The version is fixed here; a later change of the field doesn't reach an existing dao.
        return new ProgressDao(converter, migration ?? new NoMigration(), new FixedVersion(_version));
    }

    public sealed class Progress
    {
        [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
        public List<int>? Steps { get; set; }

        /// <summary>
        /// Has to stay the last property: Json.NET writes them in the order of declaration, and
        /// Tenfold expects the number right before the closing brace.
        /// </summary>
        public int Number { get; set; }
    }

    private sealed class ProgressDao(IByteConverter<Progress> converter, IDaoMigration migration,
        IAppVersionService version) : AVersionedAsyncDao<Progress>(Name, converter, migration, version)
    {
        /// <summary>
        /// Equal numbers are not newer, so saving the same progress again sets nothing aside.
        /// </summary>
        protected override bool IsNewer(Progress one, Progress other) => one.Number > other.Number;
    }

    private sealed class FixedVersion(Version version) : IAppVersionService
    {
        public Version Version => version;
    }

    private sealed class NoMigration : IDaoMigration
    {
        public bool Migrate(Version version, ref byte[] bytes) => false;
    }

    /// <summary>Appends a zero to the number at the end of the save.</summary>
    private sealed class Tenfold : IDaoMigration
    {
        public bool Migrate(Version version, ref byte[] bytes)
        {
            // Bytes of version 1.2.0 or later are left alone, which keeps the change from being
            // applied twice.
            if (version >= new Version(1, 2, 0))
                return false;

            // Replaces the closing brace by a zero and a new brace, so "Number":1} becomes
            // "Number":10}.
            bytes = [.. bytes[..^1], (byte)'0', (byte)'}'];
            return true;
        }
    }
}
