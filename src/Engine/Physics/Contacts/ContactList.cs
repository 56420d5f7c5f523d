namespace Engine;

/// <summary>The pairs of one kind, solid or trigger: compares each step's with those before and reports the difference.</summary>
internal sealed class ContactList(bool isTrigger)
{
    private readonly Dictionary<(int, int), ContactPair> _byKey = [];
    private readonly List<ContactPair> _ended = [];
    private readonly Stack<ContactPair> _unusedPairs = [];
    private readonly ContactNotifier _notifier = new(isTrigger);

    /// <summary>Oldest first.</summary>
    public List<ContactPair> Pairs { get; } = [];

    /// <summary>Notes that the present step has found the two together.</summary>
    public ContactPair AddOrConfirm(Collider2D a, Collider2D b, out bool isFirstThisStep)
    {
        var key = ContactPair.KeyOf(a, b);
        if (!_byKey.TryGetValue(key, out ContactPair? pair) || pair.IsInterrupted)
        {
            pair = _unusedPairs.TryPop(out ContactPair? spare) ? spare : new ContactPair();
            pair.A = a;
            pair.B = b;
            pair.WasFoundThisStep = false;
            pair.IsInterrupted = false;
            pair.IsReported = false;
            _byKey[key] = pair;
            Pairs.Add(pair);
        }
        pair.BodyA = pair.A.AttachedBody;
        pair.BodyB = pair.B.AttachedBody;
        pair.IsBNotifiedFirst = pair.BodyA is { IsDynamic: true } && pair.BodyB is not { IsDynamic: true };
        isFirstThisStep = !pair.WasFoundThisStep;
        pair.WasFoundThisStep = true;
        return pair;
    }

    /// <summary>Ends the contacts of a collider or a body; they are reported after the next step.</summary>
    public void Interrupt(Component party)
    {
        foreach (ContactPair pair in Pairs)
        {
            pair.IsInterrupted = pair.IsInterrupted || ReferenceEquals(pair.A, party) || ReferenceEquals(pair.B, party)
                || ReferenceEquals(pair.BodyA, party) || ReferenceEquals(pair.BodyB, party);
        }
    }

    /// <summary>Takes out what the step has not found again. Done before any hook runs, for hooks interrupt contacts.</summary>
    public void CloseStep()
    {
        var kept = 0;
        for (var i = 0; i < Pairs.Count; i++)
        {
            ContactPair pair = Pairs[i];
            if (pair.WasFoundThisStep && !pair.IsInterrupted)
            {
                Pairs[kept++] = pair;
                continue;
            }
            var key = ContactPair.KeyOf(pair.A, pair.B);
            if (_byKey.GetValueOrDefault(key) == pair) _byKey.Remove(key);
            _ended.Add(pair);
        }
        Pairs.RemoveRange(kept, Pairs.Count - kept);
    }

    public void ReportEnds()
    {
        foreach (ContactPair pair in _ended)
        {
            if (pair.IsReported) _notifier.Notify(pair, ContactPhase.Ended);
            pair.A = null!;
            pair.B = null!;
            pair.BodyA = null;
            pair.BodyB = null;
            _unusedPairs.Push(pair);
        }
        _ended.Clear();
    }

    public void ReportTouches()
    {
        foreach (ContactPair pair in Pairs)
        {
            if (pair.IsInterrupted) continue;
            ContactPhase phase = pair.IsReported ? ContactPhase.Lasts : ContactPhase.Began;
            pair.IsReported = true;
            _notifier.Notify(pair, phase);
        }
    }
}
