namespace Framework.Actions;

/// <summary>A line taken apart into its words. That is done once for each text, and it complains once at most.</summary>
internal sealed class ConditionLine
{
    // Characters.
    private const int LONGEST = 512;
    private const int LONGEST_QUOTED = 120;
    private const int FEWEST_WORDS = 4;

    private static readonly Dictionary<string, ConditionLine> _known = [];

    private readonly string _text;
    private readonly string _who = "";
    private readonly string _property = "";
    private readonly string? _unreadable;
    private readonly Question? _question;
    private bool _hasComplained;

    private ConditionLine(string text)
    {
        _text = text;
        string[] words = text.Split(' ');
        if (text.Length > LONGEST) _unreadable = $"it is longer than {LONGEST} characters";
        else if (words.Length < FEWEST_WORDS) _unreadable = "it needs four words: who, property, comparison and value";
        if (_unreadable is not null) return;

        _who = words[0].ToLowerInvariant();
        _property = words[1].ToLowerInvariant();
        Comparison = words[2].ToLowerInvariant();
        Value = words[3];
        Extra = words.ElementAtOrDefault(4) ?? "";
        _question = RawConditions.FindQuestion(_property);
    }

    public string Comparison { get; } = "";

    public string Value { get; } = "";

    public string Extra { get; } = "";

    /// <summary>Which of a data holder's values it is about.</summary>
    public int Index => RawConditions.ToInt(Extra) ?? 0;

    public static ConditionLine Of(string text)
    {
        ReadOnlySpan<char> head = text.AsSpan(0, Math.Min(text.Length, LONGEST + 1)); // the rest is never looked at
        if (_known.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(head, out ConditionLine? line)) return line;
        string kept = head.ToString();
        return _known[kept] = new ConditionLine(kept);
    }

    public bool Holds(GameObject? source, GameObject? target, out Transform? result)
    {
        result = null;
        if (_unreadable is not null) return Reject(_unreadable);
        GameObject? subject = _who == "source" ? source : target;
        if (subject == null) return false;
        result = subject.Transform;
        return _question?.Test(subject, this, ref result) ?? false;
    }

    /// <summary>Stricter than <see cref="Holds"/>: it also names the slips that a running game passes over in silence.</summary>
    public string? FindFault() => (_unreadable ?? FindSlip()) is { } fault ? Describe(fault) : null;

    public bool Compare(string? read) => RawConditions.CompareString(read, Value, Comparison);

    public bool Compare(bool read) => RawConditions.CompareBool(read, Comparison);

    public bool Compare(Color read) => RawConditions.CompareColor(read, Value, Comparison);

    public bool Compare(int read) => HasReadableValue() && RawConditions.CompareInt(read, Value, Comparison);

    public bool Compare(float read) => HasReadableValue() && RawConditions.CompareFloat(read, Value, Comparison);

    public bool CompareChoice(int read) =>
        HasReadableValue() && RawConditions.CompareIntWithStringClauses(read, Value, Comparison);

    /// <summary>Fails for a reason that lies in the line itself.</summary>
    public bool Reject(string reason) => !_hasComplained && Complain(Describe(reason));

    /// <summary>Fails, and logs the message unless the line has complained before.</summary>
    public bool Complain(string message)
    {
        if (!_hasComplained) Debug.LogFrameworkError(message);
        _hasComplained = true;
        return false;
    }

    private bool HasReadableValue() => _question!.FindFaultInValue(Value) is not { } fault || Reject(fault);

    private string? FindSlip()
    {
        if (_who is not ("source" or "target")) return $"'{_who}' is neither source nor target";
        if (_question is null) return $"there is no property '{_property}'";
        if (!_question.Knows(Comparison)) return $"'{_property}' cannot be compared by '{Comparison}'";
        if (_question.FindFaultInValue(Value) is { } fault) return fault;
        if (_question.Member is { } member) return member.FindFault(Extra);
        return Extra == "" || RawConditions.ToInt(Extra) >= 0 ? null : $"'{Extra}' is no index";
    }

    private string Describe(string fault) =>
        $"The condition '{(_text.Length > LONGEST_QUOTED ? _text[..LONGEST_QUOTED] + "…" : _text)}' fails: {fault}.";

    [WhenGameEnds]
    private static void Forget() => _known.Clear();
}
