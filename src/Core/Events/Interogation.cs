namespace Framework.Utility;

/// <summary>
/// A yes-or-no question to several components, such as whether a socket may take a thing. A component that wants to be asked adds a method
/// with <c>+=</c>, and removes it with <c>-=</c>. The owner of the question asks with <c>AllTrue</c>, <c>AnyTrue</c>, <c>AllFalse</c> or
/// <c>AnyFalse</c>. They stop asking as soon as the result is certain. If nobody wants to be asked, those with "All" are true, and those
/// with "Any" are false.
/// </summary>
/// <remarks>
/// The four classes below differ only in the number of values that the question is about. Each needs operators of its own, because
/// <c>+=</c> has to return the same class.
/// </remarks>
[NotSaved]
public abstract class InterogationBase<TPredicate> where TPredicate : Delegate
{
    // The methods that are asked, in their order. Each change makes a new array, so that a method which is being asked can add and remove
    // others.
    private protected (TPredicate Ask, int Order)[] interogations = [];

    /// <summary>Adds a method that is asked. Nothing happens if the method has been added already, even with another order.</summary>
    /// <param name="order">Methods with a lower order are asked first.</param>
    public void AddListener(TPredicate func, int order)
    {
        if (Array.Exists(interogations, entry => entry.Ask.Equals(func))) return;
        interogations = [.. interogations.Append((Ask: func, Order: order)).OrderBy(entry => entry.Order)];
    }

    // The order of a method that is added with += is the number of the others. So the method is usually asked after all of them.
    private protected void Add(TPredicate func) => AddListener(func, interogations.Length);

    private protected void Remove(TPredicate func) =>
        interogations = Array.FindAll(interogations, entry => !entry.Ask.Equals(func));

    /// <summary>Asks one method after the other until one gives the wanted answer.</summary>
    /// <param name="values">What the question is about. Without any values, this can be anything.</param>
    /// <param name="call">
    /// Calls a method with these values. This must be a static lambda: questions are asked in every frame, and others allocate memory.
    /// </param>
    /// <returns>Whether any method has given this answer.</returns>
    private protected bool AnyAnswers<TValues>(bool wanted, TValues values, Func<TPredicate, TValues, bool> call)
    {
        foreach ((TPredicate ask, _) in interogations)
        {
            if (call(ask, values) == wanted) return true;
        }
        return false;
    }
}

/// <summary>A question without further details. See <see cref="InterogationBase{TPredicate}"/>.</summary>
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

    public bool AllTrue() => !HasAnswer(false);

    public bool AnyTrue() => HasAnswer(true);

    public bool AllFalse() => !HasAnswer(true);

    public bool AnyFalse() => HasAnswer(false);

    private bool HasAnswer(bool wanted) => AnyAnswers(wanted, values: 0, static (ask, _) => ask());
}

/// <summary>A question about one value. See <see cref="InterogationBase{TPredicate}"/>.</summary>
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

    public bool AllTrue(T value) => !HasAnswer(false, value);

    public bool AnyTrue(T value) => HasAnswer(true, value);

    public bool AllFalse(T value) => !HasAnswer(true, value);

    public bool AnyFalse(T value) => HasAnswer(false, value);

    private bool HasAnswer(bool wanted, T value) => AnyAnswers(wanted, value, static (ask, value) => ask(value));
}

/// <summary>A question about two values. See <see cref="InterogationBase{TPredicate}"/>.</summary>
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

    public bool AllTrue(T value, T1 value1) => !HasAnswer(false, value, value1);

    public bool AnyTrue(T value, T1 value1) => HasAnswer(true, value, value1);

    public bool AllFalse(T value, T1 value1) => !HasAnswer(true, value, value1);

    public bool AnyFalse(T value, T1 value1) => HasAnswer(false, value, value1);

    private bool HasAnswer(bool wanted, T value, T1 value1) =>
        AnyAnswers(wanted, (value, value1), static (ask, values) => ask(values.value, values.value1));
}

/// <summary>A question about three values. See <see cref="InterogationBase{TPredicate}"/>.</summary>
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

    public bool AllTrue(T value, T1 value1, T2 value2) => !HasAnswer(false, value, value1, value2);

    public bool AnyTrue(T value, T1 value1, T2 value2) => HasAnswer(true, value, value1, value2);

    public bool AllFalse(T value, T1 value1, T2 value2) => !HasAnswer(true, value, value1, value2);

    public bool AnyFalse(T value, T1 value1, T2 value2) => HasAnswer(false, value, value1, value2);

    private bool HasAnswer(bool wanted, T value, T1 value1, T2 value2) =>
        AnyAnswers(wanted, (value, value1, value2), static (ask, values) => ask(values.value, values.value1, values.value2));
}
