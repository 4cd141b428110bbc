using System.Text;
using Dao;

// Saves without end, for a test that ends it at a random moment. Each number stands on the output once it is saved.
using var loop = new GameLoop();
loop.Module<DataFolder>().Path = args[0];
var store = new VersionedBytesStorageAsyncDao("game.bin");
using var output = Console.OpenStandardOutput();
for (var number = 1; ; number++)
{
    // Long enough to be broken off in the middle; the number at both ends tells whether it is whole.
    var payload = $"{number} {new string('.', 50_000)} {number}";
    store.SaveImmediate(new VersionedBytes(new Version(1, 0, 0), Encoding.ASCII.GetBytes(payload)));
    output.Write(Encoding.ASCII.GetBytes($"{number}\n"));
}
