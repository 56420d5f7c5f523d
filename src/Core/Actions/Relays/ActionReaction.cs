namespace Framework.Actions;

/// <summary>
/// Lets things react to each other without knowing each other. One sends a word, called the key, and all others that have an entry for this
/// key answer. A sponge sends "wash", for instance, and whatever is dirty becomes clean.
/// </summary>
[Saved]
public class ActionReaction : ActionBase
{
    public Module[] senders = []; // events that are raised here after a key was sent, once for each reaction that answers it
    public Module[] receivers = []; // the keys that are answered here, and how

    public virtual void SendReaction(GameObject? addressee, string key, bool strictKeyCheck, int nthParent) =>
        SendReaction(addressee.OrNone()?.Transform, key, strictKeyCheck, nthParent);

    /// <summary>Sends a key to an object, and to all reactions on it and below it.</summary>
    /// <param name="strictKeyCheck">See <see cref="ReceiveReaction"/>.</param>
    /// <param name="nthParent">0 sends the key to the addressee itself, 1 to its parent, and so on.</param>
    public virtual void SendReaction(Transform? addressee, string key, bool strictKeyCheck, int nthParent)
    {
        if (!IsActiveAndEnabled || addressee.OrNone()?.GetAncestor(nthParent) is not { } root) return;
        var answered = new List<ActionReaction>();
        foreach (ActionReaction reaction in root.GetComponentsBelow<ActionReaction>())
        {
            if (reaction.ReceiveReaction(Transform, key, strictKeyCheck)) answered.Add(reaction);
        }

        foreach (Module? entry in senders ?? [])
        {
            if (entry is null || !entry.IsFor(key, isStrict: true)) continue;
            foreach (ActionReaction reaction in answered) entry.events?.Invoke(reaction.Transform);
        }
    }

    /// <summary>Answers a key with all <see cref="receivers"/> that are for it.</summary>
    /// <param name="strictKeyCheck">
    /// Whether a receiver's key must be the same. If not, it only has to contain the key that was sent: "wash and dry" answers "wash".
    /// </param>
    /// <returns>Whether there is an answer. It may come only after a delay.</returns>
    public virtual bool ReceiveReaction(Transform? sender, string key, bool strictKeyCheck)
    {
        if (!IsActiveAndEnabled || sender == null) return false;
        bool answers = false;
        foreach (Module? entry in receivers ?? [])
        {
            if (entry is null || !entry.IsFor(key, strictKeyCheck) || !entry.ConditionsHold(GameObject, sender.GameObject)) continue;
            StartRoutine(IE_Answer(entry));
            answers = true;
        }
        return answers;
    }

    /// <summary>
    /// Answers a key even while the object is hidden, like clothes in a washing machine. The answer comes at once, as no delay runs on a
    /// hidden object. The conditions take the object itself for the sender.
    /// </summary>
    internal void AnswerHidden(string key)
    {
        foreach (Module? entry in receivers ?? [])
        {
            if (entry is null || !entry.IsFor(key, isStrict: true) || !entry.ConditionsHold(GameObject, GameObject)) continue;
            entry.events?.Invoke(target);
        }
    }

    private IEnumerator IE_Answer(Module entry)
    {
        yield return Wait.Seconds(entry.delay);
        entry.events?.Invoke(target);
    }

    /// <summary>A key, and what it leads to. The delay and the conditions count for answers only.</summary>
    [Saved]
    public class Module
    {
        public bool enabled = true;
        public string? key;
        public float delay; // seconds
        public RawConditions.Block? conditions; // their source is who answers, and their target who has sent the key
        public FrameworkEventTransform? events;

        public Module() { }

        /// <summary>Copies the settings of an entry. The copy has no conditions and no events yet.</summary>
        public Module(Module other)
        {
            enabled = other.enabled;
            key = other.key;
            delay = other.delay;
        }

        /// <param name="isStrict">
        /// Whether the keys must be the same. If not, the entry's key only has to contain the other, in upper or lower case.
        /// </param>
        internal bool IsFor(string? sentKey, bool isStrict)
        {
            if (!enabled) return false;
            string own = key ?? "";
            string sent = sentKey ?? "";
            return isStrict ? own == sent : own.Contains(sent, StringComparison.OrdinalIgnoreCase);
        }

        internal bool ConditionsHold(GameObject answerer, GameObject sender) => conditions?.Check(answerer, sender) ?? true;
    }
}
