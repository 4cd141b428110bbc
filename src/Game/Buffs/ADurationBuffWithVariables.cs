using Game.App;
using Game.Saves;

namespace Game.Buffs;

/// <summary>Base class of buffs with a limited duration.</summary>
public abstract class ADurationBuffWithVariables<TVariables>(IBuffDatabase buffDatabase, ITimeProvider timeProvider)
    : IBuff
    where TVariables : class, IDurationVariable
{
    public abstract EBuffType Type { get; }

    protected TVariables? Variables => field ??= buffDatabase.Get(Type)?.GetVariables<TVariables>();

    /// <summary>Seconds that are added to the duration in the table.</summary>
    protected virtual float Bonus => 0;

    /// <summary>Buffs from the saved game continue with their remaining time.</summary>
    public virtual void OnInit(BuffEntity buff)
    {
        if (!buff.IsLoaded || !buff.HasDuration)
            buff.ReplaceDuration((Variables?.Duration ?? 0) + Bonus);
    }

    public void OnExecute(BuffEntity buff)
    {
        var remainingSeconds = buff.Duration.Seconds - timeProvider.DeltaTime;
        if (remainingSeconds > 0)
            buff.ReplaceDuration(remainingSeconds);
        else
            buff.IsDestroyed = true;
    }

    public abstract void OnComplete(BuffEntity buff);
}
