using EcsGen;

// Generates the entity code of the game from components.txt. With --check, only reports whether the code is up to date.
const string howToMend = "run `dotnet run --project tools/EcsGen`";

var root = AppContext.BaseDirectory;
while (!File.Exists(Path.Combine(root, "Holmward.slnx")))
{
    root = Path.GetDirectoryName(root)
        ?? throw new DirectoryNotFoundException("Holmward.slnx isn't in any folder above this program");
}

var table = Path.Combine(root, "tools", "EcsGen", "components.txt");
var target = Path.Combine(root, "src", "Game", "Generated", "Ecs");
var wanted = new Dictionary<string, string>();
foreach (var context in ComponentTable.Read(table))
{
    foreach (var (name, text) in new ContextWriter(context).Write())
        wanted.Add(Path.Combine(target, context.Name, name), text.ReplaceLineEndings("\n"));
}

var present = Directory.Exists(target) ? Directory.GetFiles(target, "*.cs", SearchOption.AllDirectories) : [];
var stale = wanted.Where(file => !File.Exists(file.Key) || File.ReadAllText(file.Key) != file.Value)
    .Select(file => file.Key).ToList();
var left = present.Where(file => !wanted.ContainsKey(file)).ToList();

if (args is ["--check"])
{
    // The build shows messages of this form as errors of the file.
    foreach (var file in stale.Concat(left))
        Console.WriteLine($"{file}(1,1): error ECS001: The file doesn't match components.txt: {howToMend}");
    return stale.Count + left.Count == 0 ? 0 : 1;
}

foreach (var file in stale)
{
    Directory.CreateDirectory(Path.GetDirectoryName(file)!);
    File.WriteAllText(file, wanted[file]);
}

foreach (var file in left)
    File.Delete(file);
Console.WriteLine($"{wanted.Count} files, {stale.Count} written, {left.Count} deleted");
return 0;
