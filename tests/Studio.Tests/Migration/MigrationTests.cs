/*
 * Checks that migrations are chosen by version and run in ascending order, whatever order they are
 * given in. One test passes bytes through migrators that each append a letter, so the result
 * spells the order of the calls. The other lets steps write their version into a shared diary.
 */
using System.Text;
using Migration;

namespace Studio.Tests.Migration;

public sealed class MigrationTests
{
    /// <summary>
    /// The version of the data itself is left out: bytes of 0.13.0 get only the c of 0.14.0.
    /// </summary>
    [Theory]
    [InlineData("0.11.0", "-abc")]
    [InlineData("0.13.0", "-c")]
    [InlineData("0.14.0", "-")]
    public void Bytes_pass_all_that_is_newer_than_they_are_the_oldest_first(string version, string migrated)
    {
        var bytes = "-"u8.ToArray();
        var migration = new Letters(new("0.14.0", 'c'), new("0.12.0", 'a'), new("0.13.0", 'b'));

        var hasChanged = migration.Migrate(Version.Parse(version), ref bytes);

        Assert.Equal(migrated.Length > 1, hasChanged);
        Assert.Equal(migrated, Encoding.ASCII.GetString(bytes));
    }

    /// <summary>
    /// The lower bound is excluded and the upper one included; null means from the very beginning.
    /// A Version without a third number sorts before the one with a zero there, so 1.2 runs before
    /// 1.2.0. From 1.2.0 to 1.2.5 there is no step, yet the result is true.
    /// </summary>
    [Theory]
    [InlineData("1.0.0", "1.0.0", null)]
    [InlineData("1.0.0", "1.2.0", "1.1.0 1.2 1.2.0")]
    [InlineData("1.2.0", "1.2.5", "")]
    [InlineData(null, "1.1.0", "1.0.0 1.1.0")]
    public void Steps_run_after_the_one_version_up_to_the_other(string? from, string to, string? expectedSteps)
    {
        var diary = new List<string>();
        var steps = "1.3.0 1.2.0 1.0.0 1.2 1.1.0".Split(' ').Select(version => new Step(version, diary));
        var fromVersion = from is null ? null : Version.Parse(from);

        var isNewer = new MigrationService().Migrate(steps, fromVersion, Version.Parse(to));

        Assert.Equal(expectedSteps is not null, isNewer);
        Assert.Equal(expectedSteps ?? "", string.Join(' ', diary));
    }

    private sealed class Letter(string version, char letter) : IDaoMigrator
    {
        public Version Version { get; } = Version.Parse(version);

        public byte[] Migrate(byte[] bytes) => [.. bytes, (byte)letter];
    }

    private sealed class Letters(params Letter[] all) : ADaoMigration<Letter>(all);

    private sealed class Step(string version, List<string> diary) : IMigration
    {
        public Version Version { get; } = Version.Parse(version);

        public void Migrate(MigrationEventArgs args) => diary.Add(version);
    }
}
