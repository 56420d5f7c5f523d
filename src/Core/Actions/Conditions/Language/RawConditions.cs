namespace Framework.Actions;

/// <summary>
/// Conditions as lines of text about two objects: <c>target socket_count > 2</c> is who, property, comparison, value and,
/// for some properties, a fifth word. <see cref="When"/> lists the properties and writes such lines.
/// Other programs write them too, so no line throws: one that cannot be read is logged once, and fails.
/// </summary>
public static partial class RawConditions
{
    // The comparisons that each kind of value is meant for.
    public static readonly string[] compareInt = ["==", "!=", "<", ">"];
    public static readonly string[] compareFloat = ["==", "!=", "<", ">"];
    public static readonly string[] compareBoolean = ["is", "is_not", "print"];
    public static readonly string[] compareString = ["is", "is_not", "has", "has_not"];
    public static readonly string[] compareColor = ["==", "!=", "print"];

    private static readonly Dictionary<string, Question> _questions = [];
    private static readonly Dictionary<string, ConditionType> _property = [];

    public static bool inited { get; private set; }

    /// <summary>Every property by its name, once the table is built.</summary>
    public static IReadOnlyDictionary<string, ConditionType> property => _property;

    /// <summary>Builds the table of properties, unless that was done.</summary>
    public static void Init()
    {
        if (inited) return;
        foreach (Question question in When.All)
        {
            _questions[question.Name] = question;
            _property[question.Name] = new ConditionType(question.Comparisons, question.Type);
        }
        inited = true;
    }

    public static bool Check(GameObject? source, GameObject? target, string? condition) =>
        Check(source, target, condition, out _);

    /// <summary>Whether one line holds; an empty one does.</summary>
    /// <param name="result">What the line found, else the object that it is about.</param>
    public static bool Check(GameObject? source, GameObject? target, string? condition, out Transform? result)
    {
        result = null;
        return string.IsNullOrEmpty(condition) || ConditionLine.Of(condition).Holds(source, target, out result);
    }

    /// <summary>Why a line could never hold, whatever it is asked about; none for a sound one.</summary>
    public static string? FindFault(string? condition) =>
        string.IsNullOrEmpty(condition) ? null : ConditionLine.Of(condition).FindFault();

    /// <summary>Looks on the object, then above it, then below it, as far as asked.</summary>
    /// <param name="result">Where it was found, else the object.</param>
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

    /// <summary>The comparisons that a property is meant for, and its family: "", "enum" or "reflection".</summary>
    public readonly record struct ConditionType(string[] comparer, string type);

    /// <summary>Describes a property to a tool.</summary>
    public readonly record struct ConditionData(string property, string[] compare);
}
