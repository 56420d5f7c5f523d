namespace Framework.Actions;

/// <summary>
/// Checks conditions about two objects, the target and the source. Content saves them as lines of text, such as
/// <c>target socket_count > 2</c>: who, property, comparison, value and, for some properties, a fifth word. In code they are written with
/// <see cref="When"/>, which lists all properties.
/// <para>
/// The lines come from save files, so none throws an exception. One that can't be read logs an error once, and never holds.
/// </para>
/// </summary>
public static partial class RawConditions
{
    // The comparisons for each type of value. All types can also be compared by "print", even where it isn't listed here. It never holds,
    // but shows developers in the log what was read.
    public static readonly string[] compareInt = ["==", "!=", "<", ">"];
    public static readonly string[] compareFloat = ["==", "!=", "<", ">"];
    public static readonly string[] compareBoolean = ["is", "is_not", "print"];
    public static readonly string[] compareString = ["is", "is_not", "has", "has_not"];
    public static readonly string[] compareColor = ["==", "!=", "print"];

    // All properties by their names. Init fills both tables.
    private static readonly Dictionary<string, Question> _questions = [];
    private static readonly Dictionary<string, ConditionType> _conditionTypes = [];

    /// <summary>Whether the tables of properties are filled.</summary>
    public static bool inited { get; private set; }

    /// <summary>All properties by their names. Empty until <see cref="Init"/> was called.</summary>
    public static IReadOnlyDictionary<string, ConditionType> property => _conditionTypes;

    /// <summary>Fills the table of properties. Only the first call has an effect.</summary>
    public static void Init()
    {
        if (inited) return;
        foreach (Question question in When.All)
        {
            _questions[question.Name] = question;
            _conditionTypes[question.Name] = new ConditionType(question.Comparisons, question.Type);
        }
        inited = true;
    }

    public static bool Check(GameObject? source, GameObject? target, string? condition) =>
        Check(source, target, condition, out _);

    /// <summary>Whether a line holds. An empty one always does.</summary>
    /// <param name="result">The object whose property was compared, such as the socket below the target; null if there is none.</param>
    public static bool Check(GameObject? source, GameObject? target, string? condition, out Transform? result)
    {
        result = null;
        return string.IsNullOrEmpty(condition) || ConditionLine.Of(condition).Holds(source, target, out result);
    }

    /// <summary>Looks for a mistake that makes a line always fail, such as a misspelt property.</summary>
    /// <returns>A sentence about the mistake, or null.</returns>
    public static string? FindFault(string? condition) =>
        string.IsNullOrEmpty(condition) ? null : ConditionLine.Of(condition).FindFault();

    /// <summary>Looks for a component on an object, then above it and then below it, but only where the arguments allow it.</summary>
    /// <param name="result">The transform of the component, or that of the object if nothing was found.</param>
    public static T? GetComponent<T>(GameObject subject, out Transform result, bool inParent, bool inChildren, bool onSelf)
        where T : Component
    {
        T? found = onSelf ? subject.GetComponent<T>() : null;
        if (inParent) found ??= subject.GetComponentAbove<T>();
        if (inChildren) found ??= subject.GetComponentBelow<T>();
        result = found?.Transform ?? subject.Transform;
        return found;
    }

    internal static Question? FindQuestion(string name)
    {
        Init();
        return _questions.GetValueOrDefault(name);
    }

    /// <summary>How a property can be compared.</summary>
    /// <param name="comparer">The comparisons.</param>
    /// <param name="type">"enum" for an enumeration, "reflection" if the fifth word names a member, and empty for all others.</param>
    public readonly record struct ConditionType(string[] comparer, string type);

    /// <summary>The name of a property and its comparisons. Nothing in the game uses this.</summary>
    public readonly record struct ConditionData(string property, string[] compare);
}
