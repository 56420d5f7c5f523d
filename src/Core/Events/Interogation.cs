namespace Framework.Utility;

/// <summary>
/// A question that others may veto. Its owner asks; any component adds its own answer with <c>+=</c> and takes it away
/// with <c>-=</c>. Asking stops at the first answer that settles it, and an empty list objects to nothing.
/// </summary>
[NotSaved]
public abstract class InterogationBase<TPredicate> where TPredicate : Delegate
{
    // Replaced on every change, so that a round of asking goes on with those that it began with.
    private protected (TPredicate Ask, int Order)[] interogations = [];

    /// <summary>Lower orders are asked first. A predicate that is listed already stays as it is.</summary>
    public void AddListener(TPredicate func, int order)
    {
        if (!Array.Exists(interogations, entry => entry.Ask.Equals(func)))
            interogations = [.. interogations.Append((Ask: func, Order: order)).OrderBy(entry => entry.Order)];
    }

    private protected void Add(TPredicate func) => AddListener(func, interogations.Length);

    private protected void Remove(TPredicate func) =>
        interogations = Array.FindAll(interogations, entry => !entry.Ask.Equals(func));
}

/// <inheritdoc/>
public sealed class Interogation : InterogationBase<Interogation.InterogationDelegate>
{
    public delegate bool InterogationDelegate();

    public static Interogation operator +(Interogation target, InterogationDelegate func)
    {
        target.Add(func);
        return target;
    }

    public static Interogation operator -(Interogation target, InterogationDelegate func)
    {
        target.Remove(func);
        return target;
    }

    public bool AllTrue() => !Any(false);

    public bool AnyTrue() => Any(true);

    public bool AllFalse() => !Any(true);

    public bool AnyFalse() => Any(false);

    private bool Any(bool answer)
    {
        foreach ((InterogationDelegate ask, _) in interogations)
        {
            if (ask() == answer) return true;
        }
        return false;
    }
}

/// <inheritdoc/>
public sealed class Interogation<T> : InterogationBase<Interogation<T>.InterogationDelegate>
{
    public delegate bool InterogationDelegate(T value);

    public static Interogation<T> operator +(Interogation<T> target, InterogationDelegate func)
    {
        target.Add(func);
        return target;
    }

    public static Interogation<T> operator -(Interogation<T> target, InterogationDelegate func)
    {
        target.Remove(func);
        return target;
    }

    public bool AllTrue(T value) => !Any(false, value);

    public bool AnyTrue(T value) => Any(true, value);

    public bool AllFalse(T value) => !Any(true, value);

    public bool AnyFalse(T value) => Any(false, value);

    private bool Any(bool answer, T value)
    {
        foreach ((InterogationDelegate ask, _) in interogations)
        {
            if (ask(value) == answer) return true;
        }
        return false;
    }
}

/// <inheritdoc/>
public sealed class Interogation<T, T1> : InterogationBase<Interogation<T, T1>.InterogationDelegate>
{
    public delegate bool InterogationDelegate(T value, T1 value1);

    public static Interogation<T, T1> operator +(Interogation<T, T1> target, InterogationDelegate func)
    {
        target.Add(func);
        return target;
    }

    public static Interogation<T, T1> operator -(Interogation<T, T1> target, InterogationDelegate func)
    {
        target.Remove(func);
        return target;
    }

    public bool AllTrue(T value, T1 value1) => !Any(false, value, value1);

    public bool AnyTrue(T value, T1 value1) => Any(true, value, value1);

    public bool AllFalse(T value, T1 value1) => !Any(true, value, value1);

    public bool AnyFalse(T value, T1 value1) => Any(false, value, value1);

    private bool Any(bool answer, T value, T1 value1)
    {
        foreach ((InterogationDelegate ask, _) in interogations)
        {
            if (ask(value, value1) == answer) return true;
        }
        return false;
    }
}

/// <inheritdoc/>
public sealed class Interogation<T, T1, T2> : InterogationBase<Interogation<T, T1, T2>.InterogationDelegate>
{
    public delegate bool InterogationDelegate(T value, T1 value1, T2 value2);

    public static Interogation<T, T1, T2> operator +(Interogation<T, T1, T2> target, InterogationDelegate func)
    {
        target.Add(func);
        return target;
    }

    public static Interogation<T, T1, T2> operator -(Interogation<T, T1, T2> target, InterogationDelegate func)
    {
        target.Remove(func);
        return target;
    }

    public bool AllTrue(T value, T1 value1, T2 value2) => !Any(false, value, value1, value2);

    public bool AnyTrue(T value, T1 value1, T2 value2) => Any(true, value, value1, value2);

    public bool AllFalse(T value, T1 value1, T2 value2) => !Any(true, value, value1, value2);

    public bool AnyFalse(T value, T1 value1, T2 value2) => Any(false, value, value1, value2);

    private bool Any(bool answer, T value, T1 value1, T2 value2)
    {
        foreach ((InterogationDelegate ask, _) in interogations)
        {
            if (ask(value, value1, value2) == answer) return true;
        }
        return false;
    }
}
