using static SocketTagValues;

namespace Content;

/// <summary>What some things to wear do once they are put on.</summary>
internal static class ClothingPowers
{
    private const int BODY_ABOVE_GLOVE = 2; // socket, arm, body

    private static readonly Asset<KeyTag> _sock = Tags.DefineKind("Sock");
    private static readonly Puff _twinkle =
        new("Twinkle", new(Icons.Sparkles) { Count = 3, Size = 0.2f, Speed = 0.6f, Fan = 60 });

    /// <summary>One glove dresses both hands.</summary>
    public static void ShowsOnBothHands(Toy glove)
    {
        Gloves twins = glove.Tagged(new SocketHandlerTagData(CHARACTER_GLOVE_LEFT).With(Effect.Scale, -1, 1)).Root.Add<Gloves>();
        twins.cloneSockets = twins.originalSocketTags = [CHARACTER_GLOVE_LEFT!, CHARACTER_GLOVE_RIGHT!];
        twins.nthSocketParent = BODY_ABOVE_GLOVE;
    }

    /// <summary>It goes under the trousers, and twinkles with another.</summary>
    public static void IsSock(Toy sock)
    {
        sock.PairsUp(_sock, CHARACTER_SHOE_LEFT, CHARACTER_SHOE_RIGHT).Streams(_twinkle, 0, -20, perSecond: 1.5f);
        sock.WornAtDepth(Depth.Sock);
    }

    /// <summary>A ski, which is long and lies flat elsewhere.</summary>
    public static void HangsUpright(Toy ski) =>
        ski.Tagged(new SocketHandlerTagData(Tags.Hook).With(Effect.Rotation, 90).With(Effect.Offset, ski.Outline.Center.X, 0));

    /// <summary>Until it is washed.</summary>
    public static void SpreadsMud(Toy boot)
    {
        Piece muddy = boot.FirstPicture;
        Piece clean = boot.Look.Put(Pictures.Bathroom.BootClean);
        if (muddy.Picture == Pictures.Clothes.MuddyBootLeft) clean.Mirrored();
        Switch mud = boot.Says(Sounds.Tap.Plop).Dirt(isDirty: true).Shows(muddy).Hides(clean);
        mud.TurnedOn.Wobbles(boot.Look);
        boot.Soils(whileOn: mud);
    }

    public static void CoversHair(Toy hood) =>
        HidingGroupMember.Apply(hood.GameObject, HidingGroupMember.SelectParent.CurrentParent, hideTypes: null, ["Hair"]);
}
