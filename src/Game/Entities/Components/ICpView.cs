namespace Game.Entities;

/// <summary>Shows the values of one component of an entity.</summary>
public interface ICpView
{
    void Subscribe(Entity entity);
}

/// <summary>Component values with a view that shows them.</summary>
public interface ICpViewHolder
{
    ICpView? View { get; }
}
