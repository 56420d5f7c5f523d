namespace Engine;

/// <summary>
/// The pairs of colliders that touch: one list holds the solid contacts, another one the overlaps with triggers.
/// </summary>
/// <remarks>
/// In each physics step, a finder (<see cref="SolidContactFinder"/> or <see cref="TriggerOverlapFinder"/>) first marks pairs as not
/// found, and then confirms them or adds new ones. After that, <see cref="PhysicsWorld"/> calls <see cref="CloseStep"/>,
/// <see cref="ReportEnds"/> and <see cref="ReportTouches"/>, in this order.
/// </remarks>
internal sealed class ContactList(bool isTrigger)
{
    private readonly Dictionary<(int, int), ContactPair> _byKey = [];
    private readonly List<ContactPair> _ended = [];
    private readonly Stack<ContactPair> _unusedPairs = []; // kept, so that new contacts need no new memory
    private readonly ContactNotifier _notifier = new(isTrigger);

    /// <summary>All pairs, oldest first.</summary>
    public List<ContactPair> Pairs { get; } = [];

    /// <summary>Notes that the present step has found two colliders in contact.</summary>
    /// <param name="isFirstThisStep">Whether the step had not yet found this pair. The solver can report a pair several times.</param>
    public ContactPair AddOrConfirm(Collider2D a, Collider2D b, out bool isFirstThisStep)
    {
        var key = ContactPair.KeyOf(a, b);
        if (!_byKey.TryGetValue(key, out ContactPair? pair) || pair.IsInterrupted)
        {
            pair = CreatePair(a, b);
            _byKey[key] = pair;
            Pairs.Add(pair);
        }
        pair.BodyA = pair.A.AttachedBody;
        pair.BodyB = pair.B.AttachedBody;

        // What stands still, such as water, is told before the thing that falls on it.
        pair.IsBNotifiedFirst = pair.BodyA is { IsDynamic: true } && pair.BodyB is not { IsDynamic: true };
        isFirstThisStep = !pair.WasFoundThisStep;
        pair.WasFoundThisStep = true;
        return pair;
    }

    /// <summary>Ends all contacts of a collider or a body. Behaviours are told after the next step.</summary>
    public void Interrupt(Component colliderOrBody)
    {
        foreach (ContactPair pair in Pairs)
        {
            bool isInvolved = ReferenceEquals(pair.A, colliderOrBody) || ReferenceEquals(pair.B, colliderOrBody)
                || ReferenceEquals(pair.BodyA, colliderOrBody) || ReferenceEquals(pair.BodyB, colliderOrBody);
            if (isInvolved) pair.IsInterrupted = true;
        }
    }

    /// <summary>
    /// Moves the pairs whose contact has ended to a list of their own. This must come before any behaviour is told, because its
    /// hooks can interrupt further contacts.
    /// </summary>
    public void CloseStep()
    {
        int keptCount = 0;
        for (int i = 0; i < Pairs.Count; i++)
        {
            ContactPair pair = Pairs[i];
            bool goesOn = pair.WasFoundThisStep && !pair.IsInterrupted;
            if (goesOn)
            {
                Pairs[keptCount] = pair;
                keptCount++;
                continue;
            }

            // After an interruption, the key may already belong to a new contact of the same colliders.
            var key = ContactPair.KeyOf(pair.A, pair.B);
            if (_byKey.GetValueOrDefault(key) == pair) _byKey.Remove(key);
            _ended.Add(pair);
        }
        Pairs.RemoveRange(keptCount, Pairs.Count - keptCount);
    }

    /// <summary>Tells behaviours which contacts have ended.</summary>
    public void ReportEnds()
    {
        foreach (ContactPair pair in _ended)
        {
            if (pair.IsReported) _notifier.Notify(pair, ContactPhase.Ended);

            // An unused pair must not keep destroyed objects in memory.
            pair.A = null!;
            pair.B = null!;
            pair.BodyA = null;
            pair.BodyB = null;
            _unusedPairs.Push(pair);
        }
        _ended.Clear();
    }

    /// <summary>Tells behaviours which contacts have begun, and which last. Their hooks can interrupt pairs, but not add any.</summary>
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

    private ContactPair CreatePair(Collider2D a, Collider2D b)
    {
        ContactPair pair = _unusedPairs.TryPop(out ContactPair? unused) ? unused : new ContactPair();
        pair.A = a;
        pair.B = b;
        pair.WasFoundThisStep = false;
        pair.IsInterrupted = false;
        pair.IsReported = false;
        return pair;
    }
}
