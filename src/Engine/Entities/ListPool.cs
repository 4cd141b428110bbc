namespace Engine.Entities;

/// <summary>
/// Lists for temporary use. <c>using var _ = ListPool&lt;T&gt;.Get(out var list);</c> clears the list and returns it at
/// the end.
/// </summary>
public static class ListPool<T>
{
    [ThreadStatic]
    private static Stack<Loan>? t_free;

    public static ListLease<T> Get(out List<T> list)
    {
        var loan = t_free is { } freeLoans && freeLoans.TryPop(out var freeLoan) ? freeLoan : new Loan();
        list = loan.List;
        return new ListLease<T>(loan);
    }

    internal sealed class Loan
    {
        public readonly List<T> List = [];

        public int LeaseNumber { get; private set; }

        public void End(int leaseNumber)
        {
            // If a copied handle is disposed a second time, the list may already have a new owner.
            if (leaseNumber != LeaseNumber)
                return;

            LeaseNumber++;
            List.Clear();
            (t_free ??= new()).Push(this);
        }
    }
}

public readonly struct ListLease<T> : IDisposable
{
    private readonly ListPool<T>.Loan? _loan;
    private readonly int _leaseNumber;

    internal ListLease(ListPool<T>.Loan loan)
    {
        _loan = loan;
        _leaseNumber = loan.LeaseNumber;
    }

    public void Dispose() => _loan?.End(_leaseNumber);
}
