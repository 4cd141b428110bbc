using Game.World;

namespace Game.Buffs;

/// <summary>A buff that ends by itself.</summary>
public abstract class DurationBuff<TVariables>(IBuffDatabase database, ITimeProvider timeProvider) : IBuff
    where TVariables : class, IDurationVariable
{
    public abstract EBuffType Type { get; }

    protected TVariables? Variables => field ??= database.Get(Type)?.GetVariables<TVariables>();

    /// <summary>Seconds that it lasts longer than the table says.</summary>
    protected virtual float Bonus => 0;

    /// <summary>One that comes from the saved game keeps the time that it had left.</summary>
    public virtual void OnInit(BuffEntity buff)
    {
        if (!buff.IsLoaded || !buff.HasDuration)
            buff.ReplaceDuration((Variables?.Duration ?? 0) + Bonus);
    }

    public void OnExecute(BuffEntity buff)
    {
        var left = buff.Duration.Seconds - timeProvider.DeltaTime;
        if (left > 0)
            buff.ReplaceDuration(left);
        else
            buff.IsDestroyed = true;
    }

    public abstract void OnComplete(BuffEntity buff);
}
