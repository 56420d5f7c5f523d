namespace Content;

/// <summary>
/// Lets things react to each other without knowing each other. One sends a key such as "wash" to an object, and each part of the object
/// that knows the key answers.
/// </summary>
internal static class Messages
{
    /// <summary>A thing, or water, sends a key to this piece.</summary>
    public static Moment Hears(this Piece piece, string key)
    {
        var heard = new FrameworkEventTransform();
        piece.Add<ActionReaction>().receivers = [new() { key = key, events = heard }];
        return piece.When(heard);
    }

    /// <summary>Sends a key to each object that an event reports, such as that over which a toy is held.</summary>
    /// <param name="sender">The component that sends the key. Nothing is sent while it is disabled or hidden.</param>
    public static void Sends(this FrameworkEvent<Transform> reported, string key, ActionReaction sender) =>
        reported.WireCall(addressee => sender.SendReaction(addressee, key, strictKeyCheck: true, nthParent: 0));

    /// <summary>
    /// Makes an entry for an <see cref="ActionReaction"/>. Among its receivers, the entry says what happens when the key is heard. Among
    /// its senders, it says what happens here once somebody has answered the key.
    /// </summary>
    /// <param name="answer">A method of a component.</param>
    /// <param name="onlyIf">A condition for the answer. It only counts among the receivers.</param>
    public static ActionReaction.Module Reaction(string key, Action answer, RawConditions.Block? onlyIf = null) =>
        new() { key = key, conditions = onlyIf, events = new FrameworkEventTransform().Wire(answer) };
}
