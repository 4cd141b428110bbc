/*
 * Delivers a fired signal to the handlers that subscribed to its type. A bus with a parent uses
 * the parent's dictionary of channels, so signals cross between them, while _ownSubscriptions
 * records what was subscribed through this bus and has to end with it. Subscription arrays are
 * replaced, not changed, and HasEnded silences a subscription that a running Fire still finds in
 * an older array.
 */
using Engine.Logging;

namespace Engine.Composition;

/// <summary>
/// Sends signals to their subscribers. All of them are called before <see cref="Fire{T}(T)"/> returns, in the order of
/// subscription. Containers share their signals, but when one is disposed, its own subscriptions end automatically.
/// </summary>
public sealed class SignalBus : IDisposable
{
    private readonly Dictionary<Type, Channel> _channels;
    private readonly HashSet<Subscription> _ownSubscriptions = [];
    private bool _isClosed;

    public SignalBus(SignalBus? parent = null) => _channels = parent?._channels ?? [];

    public void Fire<T>() where T : new() => Fire(new T());

    public void Fire<T>(T signal)
    {
        // The key is the type argument, not the run-time class: a signal passed as its base type
        // reaches only subscribers of that base type.
        if (!_channels.TryGetValue(typeof(T), out var channel))
            return;

        // Subscribing and unsubscribing create a new array, so this one doesn't change while the signal is sent.
        foreach (var subscription in channel.Subscriptions)
        {
            if (!subscription.HasEnded)
                ((Subscription<T>)subscription).Receive(signal);
        }
    }

    public IDisposable Subscribe<T>(Action<T> handler)
    {
        var subscription = new Subscription<T>(this, handler);
        if (_isClosed)
        {
            // The caller still gets an object to dispose; as it was never recorded, End has
            // nothing to remove.
            subscription.HasEnded = true;
            return subscription;
        }

        if (!_channels.TryGetValue(typeof(T), out var channel))
        {
            channel = new Channel();
            _channels.Add(typeof(T), channel);
        }

        channel.Subscriptions = [.. channel.Subscriptions, subscription];
        _ownSubscriptions.Add(subscription);
        return subscription;
    }

    public IDisposable Subscribe<T>(Action handler) => Subscribe<T>(_ => handler());

    public void Dispose()
    {
        _isClosed = true;
        // The channels may be shared with other buses, so only this bus's entries are filtered
        // out.
        foreach (var channel in _channels.Values)
        {
            if (Array.Exists(channel.Subscriptions, _ownSubscriptions.Contains))
            {
                channel.Subscriptions = Array.FindAll(channel.Subscriptions,
                    subscription => !_ownSubscriptions.Contains(subscription));
            }
        }

        // Must come before Clear, which forgets the subscriptions that need the flag.
        foreach (var subscription in _ownSubscriptions)
            subscription.HasEnded = true;
        _ownSubscriptions.Clear();
    }

    private void End(Subscription subscription, Type signal)
    {
        subscription.HasEnded = true;
        // False if the subscription was disposed before or its bus is closed, so disposing twice
        // does no harm.
        if (!_ownSubscriptions.Remove(subscription))
            return;

        var channel = _channels[signal];
        channel.Subscriptions = Array.FindAll(channel.Subscriptions, other => other != subscription);
    }

    private sealed class Channel
    {
        public Subscription[] Subscriptions = [];
    }

    private abstract class Subscription
    {
        public bool HasEnded;
    }

    private sealed class Subscription<T>(SignalBus bus, Action<T> handler) : Subscription, IDisposable
    {
        /// <summary>
        /// Exceptions stop here, so one failing handler keeps neither the remaining ones from the
        /// signal nor the sender from going on.
        /// </summary>
        public void Receive(T signal)
        {
            try
            {
                handler(signal);
            }
            catch (Exception exception)
            {
                // Target is null for a static method, in which case the signal's name is logged
                // instead.
                Log.Exception(exception, handler.Target ?? typeof(T).Name);
            }
        }

        public void Dispose() => bus.End(this, typeof(T));
    }
}
