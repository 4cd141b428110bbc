/*
 * Checks that preference variables keep their value after the first read, store each change, and
 * don't store a default that was merely read.
 */
using Core;

namespace Studio.Tests.Core;

public sealed class PersistenceVariableTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_value_is_read_once_and_written_with_every_change()
    {
        var preferences = _loop.Module<Preferences>();
        var tab = new IntPrefs("tab", 3);
        Assert.Equal(3, tab.Value);
        Assert.False(preferences.Has("tab"));

        tab.Value = 2;
        Assert.Equal(2, new IntPrefs("tab", 3).Value);

        // Changes the stored value behind the variable, which goes on returning its own 2.
        preferences.Set("tab", 5);
        Assert.Equal(2, tab.Value);
        Assert.False(new BoolPrefs("tab", true).Value);
    }
}
