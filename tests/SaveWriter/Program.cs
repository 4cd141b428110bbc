using System.Text;
using Dao;

// Saves in an endless loop until a test kills the process at a random moment. Prints each number after it was saved.
using var loop = new GameLoop();
loop.Module<DataFolder>().Path = args[0];
var store = new VersionedBytesStorageAsyncDao("game.bin");
using var output = Console.OpenStandardOutput();
for (var number = 1; ; number++)
{
    // Long enough to be cut off in the middle. The number at both ends shows whether the text is complete.
    var payload = $"{number} {new string('.', 50_000)} {number}";
    store.SaveImmediate(new VersionedBytes(new Version(1, 0, 0), Encoding.ASCII.GetBytes(payload)));
    output.Write(Encoding.ASCII.GetBytes($"{number}\n"));
}
