using static Framework.Extensions.DraggableCharacterEffects;
using Context = Framework.Extensions.DraggableContextualObject.Module.Type;

namespace Content;

/// <summary>
/// Toys that change with whoever has them, such as an umbrella that opens in a hand, and what makes toys do so. Each method without
/// parameters makes a new toy: <c>room.AddToy(Belongings.Rattle(), x, y)</c>.
/// </summary>
public static class Belongings
{
    private const float UMBRELLA_LENGTH = 147; // pixels from the pivot of the umbrella's pictures down to its tip

    /// <summary>An umbrella. It is open while a finger or a person holds it. Anywhere else, it is closed, and stands on its tip.</summary>
    public static readonly ToyKind Umbrella = new(Pictures.LivingRoom.UmbrellaClosed, Stuff.Plastic)
    {
        Name = "umbrella",
        SetUp = toy => toy.HangsOnHooks().OpensInHands(),
        GrippedAt = new(0, 24 - UMBRELLA_LENGTH),
    };

    /// <summary>Makes a rattle. A baby shakes it and giggles. With anybody else, it only rattles.</summary>
    public static Toy Rattle()
    {
        Toy rattle = Toy.FromPicture(Pictures.Baby.Rattle, Stuff.Plastic).SoundsWhenTapped(Sounds.Toy.Rattle);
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
        // Where the parcel's pivot is, in units from the hand that was given the parcel: before the middle of the body.
        const float TOWARDS_MIDDLE = 0.81f;
        const float BELOW_HAND = 0.51f;

        SocketHandlerTagData[] hands = [.. Enum.GetValues<Side>().Select(side =>
            new SocketHandlerTagData(Figure.HandTag(side)).With(Effect.Offset, -TOWARDS_MIDDLE * (int)side, -BELOW_HAND))];

        // The other hand drops what it has, reaches for the parcel, and takes nothing else.
        return Toy.FromPicture(Pictures.Shop.Parcel, Stuff.Heavy).Bulky().FitsInto(hands)
            .Affects([Figure.HandTag(Side.Right)],
                EffectType.DiscardLeftHand, EffectType.RaiseLeftHand, EffectType.DisableLeftHand)
            .Affects([Figure.HandTag(Side.Left)],
                EffectType.DiscardRightHand, EffectType.RaiseRightHand, EffectType.DisableRightHand);
    }

    /// <summary>Makes a boxing glove for the left hand, which can hold nothing while the glove is on.</summary>
    public static Toy BoxingGlove() =>
        new Toy("Boxing glove", Stuff.Ball, look => look.Put(Icons.BoxingGlove, 0, -16).ScaledToHeight(58).Turned(180))
            .WornAt(Figure.GloveTag(Side.Left))
            .Affects([Figure.GloveTag(Side.Left)], EffectType.DiscardLeftHand, EffectType.DisableLeftHand);

    /// <summary>
    /// Adds the pictures of the open umbrella, and shows the one that suits where the umbrella is. In a person's hand it leans inwards, so
    /// that it is over their head.
    /// </summary>
    private static void OpensInHands(this Toy umbrella)
    {
        const float LEAN = 15; // degrees
        const float SHADOW_RADIUS = 26; // pixels

        Piece closed = umbrella.FirstPicture.Named("Closed").MovedTo(Board.Offset(0, -UMBRELLA_LENGTH));
        umbrella.Refit().WithShadowRadius(SHADOW_RADIUS);
        Collider2D closedArea = umbrella.Draggable.draggableCollider;
        umbrella.Root.Add<DraggableContextualObject>().modules =
        [
            HeldBy(Side.Left),
            HeldBy(Side.Right),
            new()
            {
                type = Context.InHand, // under a finger
                target = [AddOpenPicture("Open", angle: 0).Transform],
                draggableCollider = closedArea,
                audio = Sounds.Animal.Wings,
            },
            new() { type = Context.Default, target = [closed.Transform], draggableCollider = closedArea, audio = Sounds.Tap.Rustle },
        ];

        // In a person's hand, fingers find the open umbrella, from its two sides down to a point on the shaft.
        DraggableContextualObject.Module HeldBy(Side side)
        {
            Piece open = AddOpenPicture($"Open {side}", -LEAN * (int)side);
            PolygonCollider2D touchArea = open.Add<PolygonCollider2D>();
            touchArea.IsTrigger = true;
            touchArea.Points = [Board.Offset(-143, -349), Board.Offset(143, -349), Board.Offset(0, 56)];
            return new()
            {
                type = Context.InSocket,
                socketTags = [Figure.HandTag(side)!],
                target = [open.Transform],
                draggableCollider = touchArea,
            };
        }

        Piece AddOpenPicture(string name, float angle) =>
            umbrella.Look.Put(Pictures.LivingRoom.UmbrellaOpen, 0, -UMBRELLA_LENGTH).Turned(angle).Named(name).Hidden();
    }

    extension(Toy toy)
    {
        /// <summary>
        /// Somebody gets the toy: into a hand, or onto their body. If the toy has several of these moments, only the first one that fits
        /// the person happens.
        /// </summary>
        /// <param name="age">The age that the person must have, or null for anybody.</param>
        public Moment GivenTo(CharacterAge? age)
        {
            CharacterContextualObject reactions = toy.Root.GetOrAdd<CharacterContextualObject>();
            var received = new FrameworkEvent();
            var module = new CharacterContextualObject.Module { useAge = age.HasValue, age = age ?? default, SocketReceived = received };
            reactions.modules = [.. reactions.modules, module];
            return toy.When(received);
        }

        /// <summary>
        /// Makes people use the toy as soon as they get it, as if it was tapped: they play a violin, or take a photograph.
        /// </summary>
        public Toy UsedWhenGiven()
        {
            toy.GivenTo(age: null).Does(toy.Draggable.SimulateTap);
            return toy;
        }

        /// <summary>
        /// Sets where people hold the toy, in pixels from its pivot. If that point isn't in the middle, the toy is mirrored in one of the
        /// hands, so that its longer end always points away from the body.
        /// </summary>
        public Toy GrippedAt(float x, float y)
        {
            bool canBeMirrored = toy.Transform.GetComponentBelow<Socket>() is null; // what lies in a toy would be mirrored with the toy
            return toy.FitsInto([.. Enum.GetValues<Side>().Select(GripOf)]);

            SocketHandlerTagData GripOf(Side side)
            {
                bool isMirrored = canBeMirrored && x * (int)side > 0;
                return new SocketHandlerTagData(Figure.HandTag(side))
                    .With(Effect.Offset, Board.Units(MathF.Abs(x) * (int)side), Board.Units(y))
                    .With(Effect.Scale, isMirrored ? -1 : 1, 1);
            }
        }

        /// <summary>Makes the toy do something to its owner while it is in one of these sockets of theirs.</summary>
        /// <param name="sockets">The tags of the sockets.</param>
        public Toy Affects(SocketTag?[] sockets, params EffectType[] effects)
        {
            DraggableCharacterEffects reaction = toy.Root.Add<DraggableCharacterEffects>();
            reaction.triggerType = DraggableCharacterEffects.TriggerType.OnReceived;
            reaction.triggeringTags = [.. sockets.OfType<SocketTag>()];
            reaction.effectModules = [.. effects.Select(effect => new EffectModule
            {
                effectType = effect,

                // Lasting effects begin anew when the toy is switched on, as after a load. A hand drops what it has only once.
                triggerAlsoOnEnable = effect is not (EffectType.DiscardLeftHand or EffectType.DiscardRightHand),
            })];
            return toy;
        }
    }
}
