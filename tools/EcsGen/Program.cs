/*
 * Builds all entity files in memory first, then compares them with the target folder to find
 * outdated and obsolete ones. With --check these are only printed and set the exit code; otherwise
 * they are written or deleted.
 */
using EcsGen;

// Generates the entity code of the game from components.txt. With --check, only reports whether the code is up to date.
const string howToUpdate = "run `dotnet run --project tools/EcsGen`";

var root = AppContext.BaseDirectory;
while (!File.Exists(Path.Combine(root, "Holmward.slnx")))
{
    root = Path.GetDirectoryName(root)
        ?? throw new DirectoryNotFoundException("Holmward.slnx isn't in any folder above this program");
}

var tablePath = Path.Combine(root, "tools", "EcsGen", "components.txt");
var targetFolder = Path.Combine(root, "src", "Game", "Generated", "Ecs");
var generatedFiles = new Dictionary<string, string>();
foreach (var context in ComponentTable.Read(tablePath))
{
    // Files are compared as exact text, so the line endings are fixed to "\n" on every platform.
    // Add throws if two files get the same path.
    foreach (var (name, text) in new ContextWriter(context).Write())
        generatedFiles.Add(Path.Combine(targetFolder, context.Name, name), text.ReplaceLineEndings("\n"));
}

var existingFiles = Directory.Exists(targetFolder) ? Directory.GetFiles(targetFolder, "*.cs", SearchOption.AllDirectories) : [];
// ToList is needed: a lazy query would run again after the files are written, and the final count
// would be 0.
var outdatedFiles = generatedFiles.Where(file => !File.Exists(file.Key) || File.ReadAllText(file.Key) != file.Value)
    .Select(file => file.Key).ToList();
var obsoleteFiles = existingFiles.Where(file => !generatedFiles.ContainsKey(file)).ToList();

if (args is ["--check"])
{
    // The build shows messages of this form as errors of the file.
    foreach (var file in outdatedFiles.Concat(obsoleteFiles))
        Console.WriteLine($"{file}(1,1): error ECS001: The file doesn't match components.txt: {howToUpdate}");
    return outdatedFiles.Count + obsoleteFiles.Count == 0 ? 0 : 1;
}

foreach (var file in outdatedFiles)
{
    Directory.CreateDirectory(Path.GetDirectoryName(file)!);
    File.WriteAllText(file, generatedFiles[file]);
}

// This removes any .cs file below the target folder that wasn't generated in this run, including
// handwritten ones.
foreach (var file in obsoleteFiles)
    File.Delete(file);
Console.WriteLine($"{generatedFiles.Count} files, {outdatedFiles.Count} written, {obsoleteFiles.Count} deleted");
return 0;
