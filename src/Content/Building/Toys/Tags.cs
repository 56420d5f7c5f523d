namespace Content;

/// <summary>
/// The tags of sockets. A socket takes the things that share a tag with it. Most tags are standard ones, such as
/// <c>SocketTagValues.SHELF</c>; here are those of this game, and sets of tags that belong together.
/// </summary>
public static class Tags
{
    /// <summary>Declares the standard tags. The game finds assets in static fields, so that nothing has to read this one.</summary>
    public static readonly IReadOnlyList<Asset> Standard = SocketTagValues.DefineAssets();

    public static readonly Asset<SocketTag> Hook = SocketTagValues.DefineTag("HOOK");

    /// <summary>For washing machines, and for hooks on which washing may hang as well: see <see cref="Toy.Washable"/>.</summary>
    public static readonly Asset<SocketTag> Washing = SocketTagValues.DefineTag(WashingMachine.WASHABLE_TAG);

    /// <summary>For a bed that is seen from its foot: whoever sleeps there is not turned on their side.</summary>
    public static readonly Asset<SocketTag> BedSeenFromItsFoot = SocketTagValues.DefineTag("BED_SEEN_FROM_ITS_FOOT");

    /// <summary>For a seat behind a hole for faces. It is placed by the chin, so that people of any height look out.</summary>
    public static readonly Asset<SocketTag> FaceHole = SocketTagValues.DefineTag("FACE_HOLE");

    /// <summary>For the head of an animal or a doll. What people wear in their hair is worn there as a hat.</summary>
    public static readonly Asset<SocketTag> HeadWithoutHair = SocketTagValues.DefineTag("HEAD_WITHOUT_HAIR");

    /// <summary>For the opening of a vessel, into which other vessels pour.</summary>
    public static readonly Asset<SocketTag> Vessel = SocketTagValues.DefineTag("VESSEL");

    /// <summary>For whatever notices a magic wand that is held over it.</summary>
    public static readonly Asset<SocketTag> Magic = SocketTagValues.DefineTag("MAGIC");

    /// <summary>The tags of a seat.</summary>
    public static SocketTag?[] Sitting =>
    [
        SocketTagValues.AREA_CHARACTER_SITTING, SocketTagValues.AREA_CHARACTER_SITTING_BABY,
        SocketTagValues.AREA_PET_SITTING,
    ];

    /// <summary>The tags of a bed.</summary>
    public static SocketTag?[] Lying =>
    [
        SocketTagValues.AREA_CHARACTER_SLEEPING, SocketTagValues.AREA_CHARACTER_SLEEPING_BABY,
        SocketTagValues.AREA_PET_SLEEPING,
    ];

    /// <summary>The tags of an animal's mouth: one for the food that it swallows, and one for whatever is only held to a mouth.</summary>
    public static SocketTag?[] Mouth => [SocketTagValues.CONSUME_FOOD, SocketTagValues.CHARACTER_MOUTH];

    /// <summary>
    /// Makes a kind of item, such as plates that pile: see <see cref="Toy.OfKind"/>. It belongs in a static readonly field.
    /// </summary>
    public static Asset<KeyTag> DefineKind(string name) => new($"KeyTags/{name}", () => new KeyTag { Name = name });
}
