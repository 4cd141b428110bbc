namespace Game.Entities;

/// <summary>Shows the values of one component of an entity.</summary>
public interface ICpView
{
    void Subscribe(Entity entity);
}

/// <summary>Values that bring the view along that shows them.</summary>
public interface ICpViewHolder
{
    ICpView? View { get; }
}
