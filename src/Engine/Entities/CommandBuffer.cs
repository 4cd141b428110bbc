namespace Engine.Entities;

/// <summary>Commands that can be given at any time, and are executed by a system when it is its turn.</summary>
public class CommandBuffer
{
    private readonly Dictionary<Type, object> _commands = [];

    /// <summary>Queues a new command; the caller fills it in.</summary>
    public T Create<T>() where T : class, new()
    {
        var command = new T();
        CommandsOf<T>().Add(command);
        return command;
    }

    /// <summary>
    /// The commands since the last call of <see cref="Clear{T}"/>, in the order in which they were given.
    /// </summary>
    public IReadOnlyList<T> GetCommands<T>() where T : class, new() => CommandsOf<T>();

    public void Clear<T>() where T : class, new() => CommandsOf<T>().Clear();

    private List<T> CommandsOf<T>()
    {
        if (_commands.TryGetValue(typeof(T), out var commands))
            return (List<T>)commands;

        var newCommands = new List<T>();
        _commands.Add(typeof(T), newCommands);
        return newCommands;
    }
}

/// <summary>Executes one kind of command in the update phase.</summary>
public abstract class CommandSystem<T>(CommandBuffer buffer) : IUpdateSystem where T : class, new()
{
    public void Update()
    {
        var commands = buffer.GetCommands<T>();
        try
        {
            // The list may grow meanwhile, since a command can give another one of its kind.
            for (var i = 0; i < commands.Count; i++)
                Execute(commands[i]);
        }
        finally
        {
            buffer.Clear<T>();
        }
    }

    protected abstract void Execute(T command);
}
