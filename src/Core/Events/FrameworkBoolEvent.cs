using System.Reflection;

namespace Framework.Utility;

/// <summary>
/// A yes-or-no question that content connects to methods. Each method must return a <see langword="bool"/>. If one returns anything else,
/// an error is logged and every check is false.
/// </summary>
public class FrameworkBoolEvent
{
    [FrameworkEventListenerMethodFilter(nameof(FilterBools))]
    public FrameworkEventListener[] listeners = [];

    /// <summary>Returns whether a method can answer the question. Tools that list methods ask this.</summary>
    public static bool FilterBools(MethodInfo method) => method.ReturnType == typeof(bool);

    /// <returns>The answers in the order of the listeners, or null if one of them is not a bool.</returns>
    public bool[]? Invoke()
    {
        var answers = new bool[listeners.Length];
        for (int i = 0; i < answers.Length; i++)
        {
            if (Ask(listeners[i]) is not { } answer) return null;
            answers[i] = answer;
        }
        return answers;
    }

    public bool CheckAllTrue() => Invoke()?.All(answer => answer) ?? false;

    public bool CheckAllFalse() => Invoke()?.All(answer => !answer) ?? false;

    public bool CheckAnyTrue() => HasAnswer(true);

    public bool CheckAnyFalse() => HasAnswer(false);

    /// <summary>Asks one listener after the other, until one gives the wanted answer.</summary>
    private bool HasAnswer(bool wanted)
    {
        foreach (FrameworkEventListener listener in listeners)
        {
            if (Ask(listener) is not { } answer) return false;
            if (answer == wanted) return true;
        }
        return false;
    }

    /// <returns>The listener's answer, or null if it is not a bool.</returns>
    private static bool? Ask(FrameworkEventListener listener)
    {
        if (listener.Invoke() is bool answer) return answer;
        Log.Error("Invalid return from listener expected bool:" + listener.methodName);
        return null;
    }
}
