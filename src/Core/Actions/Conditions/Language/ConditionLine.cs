namespace Framework.Actions;

/// <summary>
/// One condition, such as <c>target socket_count > 2</c>, split into its words. See <see cref="RawConditions"/> for their meaning. Each
/// text is split only once, and logs one error at most.
/// </summary>
internal sealed class ConditionLine
{
    private const int MAX_LENGTH = 512; // characters
    private const int MAX_QUOTED_LENGTH = 120; // characters that a message in the log repeats
    private const int MIN_WORDS = 4;

    private static readonly Dictionary<string, ConditionLine> _cache = [];

    private readonly string _text;
    private readonly string _who = ""; // "source" or "target"
    private readonly string _property = "";
    private readonly string? _syntaxError; // null if the line could be split
    private readonly Question? _question; // how the property is read; null if there is no such property
    private bool _hasLoggedError;

    private ConditionLine(string text)
    {
        _text = text;
        string[] words = text.Split(' ');
        if (text.Length > MAX_LENGTH) _syntaxError = $"it is longer than {MAX_LENGTH} characters";
        else if (words.Length < MIN_WORDS) _syntaxError = "it needs four words: who, property, comparison and value";
        if (_syntaxError is not null) return;

        _who = words[0].ToLowerInvariant();
        _property = words[1].ToLowerInvariant();
        Comparison = words[2].ToLowerInvariant();
        Value = words[3];
        Extra = words.ElementAtOrDefault(4) ?? "";
        _question = RawConditions.FindQuestion(_property);
    }

    public string Comparison { get; } = "";

    public string Value { get; } = "";

    /// <summary>
    /// The fifth word, or an empty text. Some properties need it: <c>dataholder_int</c> for the index of the value, and <c>_bool</c> for
    /// the name of a member.
    /// </summary>
    public string Extra { get; } = "";

    /// <summary>For properties of data holders: the index of the value.</summary>
    public int Index => RawConditions.ToInt(Extra) ?? 0;

    /// <summary>Returns the line for a text. Most conditions are checked again and again, so each line is kept.</summary>
    public static ConditionLine Of(string text)
    {
        // Too long a text is an error. It is cut, so that the cache stays small, but not so far that it would look valid.
        ReadOnlySpan<char> start = text.AsSpan(0, Math.Min(text.Length, MAX_LENGTH + 1));
        if (_cache.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(start, out ConditionLine? known)) return known;

        string key = start.ToString();
        var line = new ConditionLine(key);
        _cache[key] = line;
        return line;
    }

    /// <param name="result">What the property was read from, such as the socket below the target; null if there is no such object.</param>
    public bool Holds(GameObject? source, GameObject? target, out Transform? result)
    {
        result = null;
        if (_syntaxError is not null) return FailBecause(_syntaxError);
        GameObject? subject = _who == "source" ? source : target; // any other word counts as "target", but FindFault reports it
        if (subject == null) return false;
        result = subject.Transform;
        return _question?.Test(subject, this, ref result) ?? false;
    }

    /// <summary>Looks for mistakes, also for those that make <see cref="Holds"/> return false without an error in the log.</summary>
    /// <returns>A sentence about the first mistake, or null.</returns>
    public string? FindFault()
    {
        string? fault = _syntaxError ?? FindWrongWord();
        return fault is null ? null : Describe(fault);
    }

    // These compare what a question has read with the value of the line. A flag needs no value: its comparison says what it must be.
    public bool Compare(string? read) => RawConditions.CompareString(read, Value, Comparison);

    public bool Compare(bool read) => RawConditions.CompareBool(read, Comparison);

    public bool Compare(Color read) => RawConditions.CompareColor(read, Value, Comparison);

    public bool Compare(int read) => HasReadableValue() && RawConditions.CompareInt(read, Value, Comparison);

    public bool Compare(float read) => HasReadableValue() && RawConditions.CompareFloat(read, Value, Comparison);

    /// <param name="read">The number of an enumeration's value.</param>
    public bool CompareChoice(int read) =>
        HasReadableValue() && RawConditions.CompareIntWithStringClauses(read, Value, Comparison);

    /// <summary>Logs why the line is wrong, unless it has logged an error before.</summary>
    /// <returns>Always false, for the caller to return.</returns>
    public bool FailBecause(string reason) => _hasLoggedError ? false : FailWithMessage(Describe(reason));

    /// <summary>Logs a message, unless the line has logged an error before.</summary>
    /// <returns>Always false, for the caller to return.</returns>
    public bool FailWithMessage(string message)
    {
        if (!_hasLoggedError) Debug.LogFrameworkError(message);
        _hasLoggedError = true;
        return false;
    }

    private bool HasReadableValue()
    {
        string? fault = _question!.FindFaultInValue(Value); // _question isn't null, because only its own test compares
        return fault is null || FailBecause(fault);
    }

    private string? FindWrongWord()
    {
        if (_who is not ("source" or "target")) return $"'{_who}' is neither source nor target";
        if (_question is null) return $"there is no property '{_property}'";
        if (!_question.CanCompareBy(Comparison)) return $"'{_property}' cannot be compared by '{Comparison}'";
        if (_question.FindFaultInValue(Value) is { } fault) return fault;
        if (_question.Member is { } member) return member.FindFault(Extra);
        bool isExtraValid = Extra == "" || RawConditions.ToInt(Extra) >= 0;
        return isExtraValid ? null : $"'{Extra}' is no index";
    }

    private string Describe(string fault)
    {
        string quoted = _text.Length > MAX_QUOTED_LENGTH ? _text[..MAX_QUOTED_LENGTH] + "…" : _text;
        return $"The condition '{quoted}' fails: {fault}.";
    }

    [WhenGameEnds]
    private static void ClearCache() => _cache.Clear();
}
