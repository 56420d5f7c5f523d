using static SocketTagValues;

namespace Content;

/// <summary>What some things to wear do beyond being worn. Each method adds one such power to a new toy.</summary>
internal static class ClothingPowers
{
    private static readonly Asset<KeyTag> _sock = Tags.DefineKind("Sock");
    private static readonly Puff _twinkle =
        new("Twinkle", new(Icons.Sparkles) { Count = 3, Size = 0.2f, Speed = 0.6f, SpreadDegrees = 60 });

    /// <summary>Shows a single glove on both hands of whoever puts it on.</summary>
    public static void ShowsOnBothHands(Toy glove)
    {
        const int LEVELS_FROM_GLOVE_TO_BODY = 2; // a glove's socket is a part of the arm, and the arm is a part of the body

        // The picture is drawn for the right hand, and mirrored on the left one.
        glove.FitsInto(new SocketHandlerTagData(CHARACTER_GLOVE_LEFT).With(Effect.Scale, -1, 1));

        // When the glove is put on one hand, the component looks for the other hand's socket in all of the body, and puts a copy there.
        Gloves twins = glove.Root.Add<Gloves>();
        SocketTag[] bothHands = [CHARACTER_GLOVE_LEFT!, CHARACTER_GLOVE_RIGHT!];
        twins.originalSocketTags = bothHands;
        twins.cloneSockets = bothHands;
        twins.nthSocketParent = LEVELS_FROM_GLOVE_TO_BODY;
    }

    /// <summary>Lets a sock be worn under the trousers, and twinkle while the wearer has another sock on the other foot.</summary>
    public static void BecomesSock(Toy sock)
    {
        sock.PairsUp(_sock, CHARACTER_SHOE_LEFT, CHARACTER_SHOE_RIGHT).Streams(_twinkle, 0, -20, perSecond: 1.5f);
        sock.WornAtDepth(Depth.Sock); // instead of that of a shoe; comes last, because it also sorts the twinkles
    }

    /// <summary>Turns a ski upright while it hangs on a hook. Everywhere else, it lies flat.</summary>
    public static void HangsUpright(Toy ski)
    {
        float fromPivotToMiddle = ski.Outline.Center.X; // along the ski
        ski.FitsInto(new SocketHandlerTagData(Tags.Hook).With(Effect.Rotation, 90).With(Effect.Offset, fromPivotToMiddle, 0));
    }

    /// <summary>Makes a boot muddy, so that it soils whatever it touches until it is washed.</summary>
    public static void SpreadsMud(Toy boot)
    {
        Piece muddy = boot.FirstPicture;
        Piece clean = boot.Look.Put(Pictures.Bathroom.BootClean);
        if (muddy.Picture == Pictures.Clothes.MuddyBootLeft) clean.Mirrored(); // there is a clean picture only of the other boot
        Switch mud = boot.SoundsWhenTapped(Sounds.Tap.Plop).AddDirtSwitch(isDirty: true).Shows(muddy).Hides(clean);
        mud.TurnedOn.Wobbles(boot.Look);
        boot.Soils(whileOn: mud);
    }

    /// <summary>Hides the wearer's hair under a hood or a headscarf.</summary>
    public static void CoversHair(Toy hood)
    {
        const HidingGroupMember.SelectParent HEAD = HidingGroupMember.SelectParent.CurrentParent; // has the socket in which a hood is worn

        HidingGroupMember.Apply(hood.GameObject, HEAD, hideTypes: null, hideNames: [Heads.HAIR]);
    }
}
