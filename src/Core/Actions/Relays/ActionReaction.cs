namespace Framework.Actions;

/// <summary>
/// Lets things react to each other without knowing each other. One sends a word, called the key, and all others that have an entry for this
/// key answer. A sponge sends "wash", for instance, and whatever is dirty becomes clean.
/// </summary>
[Saved]
public class ActionReaction : ActionBase
{
    public Module[] senders = []; // what happens here for each reaction that has answered a key
    public Module[] receivers = []; // the keys that are answered here, and how

    public virtual void SendReaction(GameObject? target, string key, bool strictKeyCheck, int nthParent) =>
        SendReaction(target.OrNone()?.Transform, key, strictKeyCheck, nthParent);

    /// <summary>Sends a key to all reactions at and below an object.</summary>
    /// <param name="strictKeyCheck">See <see cref="ReceiveReaction"/>.</param>
    /// <param name="nthParent">How many levels above the target that object is: 0 for the target itself.</param>
    public virtual void SendReaction(Transform? target, string key, bool strictKeyCheck, int nthParent)
    {
        if (!IsActiveAndEnabled || target.OrNone()?.GetAncestor(nthParent) is not { } addressee) return;
        var answered = new List<ActionReaction>();
        foreach (ActionReaction reaction in addressee.GetComponentsBelow<ActionReaction>())
        {
            if (reaction.ReceiveReaction(Transform, key, strictKeyCheck)) answered.Add(reaction);
        }

        foreach (Module? entry in senders ?? [])
        {
            if (entry is null || !entry.IsFor(key, isStrict: true)) continue;
            foreach (ActionReaction reaction in answered) entry.events?.Invoke(reaction.Transform);
        }
    }

    /// <summary>Answers a key with all entries that are for it.</summary>
    /// <param name="target">Who has sent the key.</param>
    /// <param name="strictKeyCheck">Whether an entry's key must be the same. If not, it only has to contain the one that was sent.</param>
    /// <returns>Whether there is an answer. It may come only after a delay.</returns>
    public virtual bool ReceiveReaction(Transform? target, string key, bool strictKeyCheck)
    {
        if (!IsActiveAndEnabled || target == null) return false;
        bool answers = false;
        foreach (Module? entry in receivers ?? [])
        {
            if (entry is null || !entry.IsFor(key, strictKeyCheck) || !entry.ConditionsHold(GameObject, target.GameObject)) continue;
            StartRoutine(IE_Answer(entry));
            answers = true;
        }
        return answers;
    }

    /// <summary>Answers a key at once, even while the object is hidden, like clothes in a washing machine.</summary>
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
        public RawConditions.Block? conditions; // the source is who answers, and the target who has sent the key
        public FrameworkEventTransform? events;

        public Module() { }

        /// <summary>Copies an entry, but neither its conditions nor its events.</summary>
        public Module(Module other)
        {
            enabled = other.enabled;
            key = other.key;
            delay = other.delay;
        }

        /// <param name="isStrict">Whether the keys must be the same, or the entry's key only has to contain the other, in any case.</param>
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
