using EffectType = Framework.Extensions.DraggableCharacterEffects.EffectType;
using Context = Framework.Extensions.DraggableContextualObject.Module.Type;

namespace Content;

/// <summary>
/// Toys that change with whoever has them, such as an umbrella that opens in a hand. Kinds and new toys are both added by
/// <c>AddToy</c>: <c>room.AddToy(Belongings.Umbrella, x, y)</c>, <c>room.AddToy(Belongings.Rattle(), x, y)</c>.
/// </summary>
public static class Belongings
{
    // Pixels down from the pivot of the umbrella's pictures. The pivot of the umbrella itself is at the tip.
    private const float UMBRELLA_TIP_Y = 147;
    private const float UMBRELLA_GRIP_Y = 24;

    /// <summary>An umbrella. It is open while a finger or a person holds it. Anywhere else, it is closed, and stands on its tip.</summary>
    public static readonly ToyKind Umbrella = new(Pictures.LivingRoom.UmbrellaClosed, Stuff.Plastic)
    {
        Name = "umbrella",
        SetUp = toy => toy.HangsOnHooks().OpensInHands(),
        GrippedAt = new(0, UMBRELLA_GRIP_Y - UMBRELLA_TIP_Y),
    };

    /// <summary>Makes a rattle. A baby shakes it and giggles. With anybody else, it only rattles.</summary>
    public static Toy Rattle()
    {
        Toy rattle = Toy.FromPicture(Pictures.Baby.Rattle, Stuff.Plastic).SoundsWhenTapped(Sounds.Toy.Rattle);

        // Only the first of these that fits the person happens, so the one for babies must come first.
        rattle.GivenTo(CharacterAge.Baby).Sounds(Sounds.Toy.Rattle).Sounds(Sounds.Voice.Baby.Giggle)
            .Swings(degrees: 28).Puffs(Puff.Hearts, 0, -70);
        rattle.GivenTo(age: null).Sounds(Sounds.Toy.Rattle);
        return rattle;
    }

    /// <summary>Makes a baby's dummy. It goes into any mouth, but only a baby is pleased with it.</summary>
    public static Toy Dummy()
    {
        Toy dummy = Toy.FromPicture(Pictures.Baby.Dummy, Stuff.Plastic).KeptOutOf(Figure.HandTags)
            .FitsInto(SocketTagValues.CHARACTER_MOUTH);
        dummy.GivenTo(CharacterAge.Baby).Sounds(Sounds.Voice.Baby.Yum).Wobbles().Puffs(Puff.Hearts, 0, -40);
        return dummy;
    }

    /// <summary>Makes a parcel so large that people carry it with both hands.</summary>
    public static Toy Parcel()
    {
        // These move the parcel from the hand that was given it to the middle of the body. In units.
        const float TOWARDS_MIDDLE = 0.81f;
        const float DOWN = 0.51f;

        SocketHandlerTagData[] hands = [.. Enum.GetValues<Side>().Select(InHand)];

        // While one hand has the parcel, the other drops what it has, reaches for the parcel, and takes nothing else.
        return Toy.FromPicture(Pictures.Shop.Parcel, Stuff.Heavy).Bulky().FitsInto(hands)
            .Affects([Figure.HandTag(Side.Right)],
                EffectType.DiscardLeftHand, EffectType.RaiseLeftHand, EffectType.DisableLeftHand)
            .Affects([Figure.HandTag(Side.Left)],
                EffectType.DiscardRightHand, EffectType.RaiseRightHand, EffectType.DisableRightHand);

        static SocketHandlerTagData InHand(Side side)
        {
            int outwards = (int)side; // the sign of x on this side of the body
            return new SocketHandlerTagData(Figure.HandTag(side)).With(Effect.Offset, x: -TOWARDS_MIDDLE * outwards, y: -DOWN);
        }
    }

    /// <summary>Makes a boxing glove for the left hand, which can hold nothing while the glove is on.</summary>
    public static Toy BoxingGlove() =>
        new Toy("Boxing glove", Stuff.Ball, look => look.Put(Icons.BoxingGlove, 0, -16).ScaledToHeight(58).Turned(180))
            .WornAt(Figure.GloveTag(Side.Left))
            .Affects([Figure.GloveTag(Side.Left)], EffectType.DiscardLeftHand, EffectType.DisableLeftHand);

    /// <summary>
    /// Adds pictures of the open umbrella, and shows the picture that suits where the umbrella is. In a person's hand, it leans inwards, so
    /// that it is over their head.
    /// </summary>
    private static void OpensInHands(this Toy umbrella)
    {
        const float SHADOW_RADIUS = 26; // pixels

        // The tip becomes the pivot, because the umbrella stands on it.
        Piece closed = umbrella.FirstPicture.Named("Closed").MovedTo(Board.Offset(0, -UMBRELLA_TIP_Y));
        umbrella.Refit().WithShadowRadius(SHADOW_RADIUS);
        Collider2D touchArea = umbrella.Draggable.draggableCollider; // fits the closed umbrella, and is also used under a finger

        // One of these is on at a time. The default one is on wherever no other fits.
        umbrella.Root.Add<DraggableContextualObject>().modules =
        [
            umbrella.OpenInHandOf(Side.Left),
            umbrella.OpenInHandOf(Side.Right),
            new()
            {
                type = Context.InHand, // under a finger
                target = [umbrella.AddOpenPicture("Open", angle: 0).Transform],
                draggableCollider = touchArea,
                audio = Sounds.Animal.Wings,
            },
            new() { type = Context.Default, target = [closed.Transform], draggableCollider = touchArea, audio = Sounds.Tap.Rustle },
        ];
    }

    /// <summary>Describes the umbrella in one hand of a person. There, fingers find all of the open umbrella.</summary>
    private static DraggableContextualObject.Module OpenInHandOf(this Toy umbrella, Side side)
    {
        const float LEAN = 15; // degrees

        Piece open = umbrella.AddOpenPicture($"Open {side}", -LEAN * (int)side);
        PolygonCollider2D touchArea = open.Add<PolygonCollider2D>();
        touchArea.IsTrigger = true;
        touchArea.Points = [Board.Offset(-143, -349), Board.Offset(143, -349), Board.Offset(0, 56)]; // its two sides, and its shaft
        return new()
        {
            type = Context.InSocket,
            socketTags = [Figure.HandTag(side)!],
            target = [open.Transform],
            draggableCollider = touchArea,
        };
    }

    private static Piece AddOpenPicture(this Toy umbrella, string name, float angle) =>
        umbrella.Look.Put(Pictures.LivingRoom.UmbrellaOpen, 0, -UMBRELLA_TIP_Y).Turned(angle).Named(name).Hidden();
}
