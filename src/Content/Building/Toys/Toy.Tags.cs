namespace Content;

// Sets which sockets take a toy, such as hands, seats and hooks. A socket takes a toy if they share a tag. A new toy has the tags of hands,
// bags, boxes and bins.
public sealed partial class Toy
{
    private const float LYING_ANGLE = 75; // degrees: the head lies a little higher than the feet
    private const float CHIN_TO_HEAD_END = 68; // pixels from the point of a bed, where a person's chin lies, to where an animal's head ends

    /// <summary>The first tag of the last call of <see cref="FitsInto(SocketTag[])"/>, which puts new tags before the older ones.</summary>
    internal SocketTag? LatestTag => Handler.tagData[0].tag;

    /// <summary>Sets the kind of item that the toy is. Toys of a kind can be piled, paired or counted.</summary>
    public Toy OfKind(KeyTag? kind)
    {
        Draggable.keyTag = kind;
        return this;
    }

    /// <summary>Lets the toy go into sockets with these tags, too.</summary>
    public Toy FitsInto(params SocketTag?[] tags) => FitsInto([.. tags.Select(tag => new SocketHandlerTagData(tag))]);

    /// <summary>
    /// Lets the toy go into sockets with these tags, too, and sets its size, angle and position in them. This replaces what was set for the
    /// same tags before.
    /// </summary>
    public Toy FitsInto(params SocketHandlerTagData[] entries)
    {
        Handler.tagData = [.. entries.Concat(Handler.tagData).DistinctBy(entry => entry.tag?.Name)];
        return this;
    }

    /// <summary>Lets sockets with this tag notice the toy while it is held over them. They never take it.</summary>
    public Toy NoticedBy(SocketTag? tag) => FitsInto(new SocketHandlerTagData(tag) { hoverOnly = true });

    /// <summary>Keeps the toy out of sockets with these tags.</summary>
    public Toy KeptOutOf(params SocketTag?[] tags)
    {
        Handler.tagData = Array.FindAll(Handler.tagData, entry => !tags.Contains(entry.tag));
        return this;
    }

    /// <summary>Lets the toy hang on hooks.</summary>
    public Toy HangsOnHooks() => FitsInto(Tags.Hook);

    /// <summary>Lets the toy go into washing machines, and hang on a washing line or a hook, but not on a hook for tools.</summary>
    public Toy Washable() => FitsInto(Tags.Washing);

    /// <summary>
    /// Makes the toy too big for a hand, a bag, a box or a bin. This deletes all tags of the toy, so call <see
    /// cref="FitsInto(SocketTag[])"/> only afterwards.
    /// </summary>
    public Toy Bulky()
    {
        Handler.tagData = [];
        return this;
    }

    /// <summary>Does the same as <see cref="BehavesLikeAnimal"/>. A toy that is made of plush can also be washed.</summary>
    public Toy BehavesLikeDoll()
    {
        if (Stuff == Stuff.Plush) Washable();
        return BehavesLikeAnimal();
    }

    /// <summary>
    /// Lets the toy sit on seats, lie in beds and eat, as people do. Call this after adding its pictures.
    /// </summary>
    public Toy BehavesLikeAnimal()
    {
        FitsInto(Tags.Sitting);

        // A bed is made for people, who lie with their feet to the right. An animal of any size is moved along it, so that its head ends at
        // the same place on the pillow.
        float towardsFeet = Outline.Max.Y - Board.Units(CHIN_TO_HEAD_END);
        FitsInto([.. Tags.Lying.Select(bed =>
            new SocketHandlerTagData(bed).With(Effect.Rotation, LYING_ANGLE).With(Effect.Offset, x: towardsFeet))]);
        FitsInto(new SocketHandlerTagData(Tags.BedSeenFromItsFoot).With(Effect.Offset, x: 0, y: -Outline.Center.Y));
        return this.Eats();
    }
}
