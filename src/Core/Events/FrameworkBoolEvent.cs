using System.Reflection;

namespace Framework.Utility;

/// <summary>A wired question: each listener answers yes or no. One that answers anything else makes every check fail.</summary>
public class FrameworkBoolEvent
{
    [FrameworkEventListenerMethodFilter(nameof(FilterBools))]
    public FrameworkEventListener[] listeners = [];

    public static bool FilterBools(MethodInfo method) => method.ReturnType == typeof(bool);

    /// <summary>All answers, or none as soon as one is no answer.</summary>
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

    public bool CheckAnyTrue() => AnyAnswers(true);

    public bool CheckAnyFalse() => AnyAnswers(false);

    private bool AnyAnswers(bool wanted)
    {
        foreach (FrameworkEventListener listener in listeners)
        {
            if (Ask(listener) is not { } answer) return false;
            if (answer == wanted) return true;
        }
        return false;
    }

    private static bool? Ask(FrameworkEventListener listener)
    {
        if (listener.Invoke() is bool answer) return answer;
        Log.Error("Invalid return from listener expected bool:" + listener.methodName);
        return null;
    }
}
