using static Framework.Extensions.DraggableCharacterEffects;
using Context = Framework.Extensions.DraggableContextualObject.Module.Type;

namespace Content;

/// <summary>Toys that answer to who has them, or affect them: <c>room.Take(Belongings.Rattle(), x, y)</c>.</summary>
public static class Belongings
{
    /// <summary>Open while a finger or a person holds it, and closed anywhere else, where it stands on its tip.</summary>
    public static readonly ToyKind Umbrella = new(Pictures.LivingRoom.UmbrellaClosed, Stuff.Plastic)
    {
        Name = "umbrella",
        Powers = toy => toy.Hangs().OpensOverItsHolder(),
        GrippedAt = new(0, 24 - UMBRELLA),
    };

    private const float UMBRELLA = 147; // pixels from the point that its pictures turn about down to its tip

    /// <summary>A baby shakes it and giggles; with anybody else it only rattles.</summary>
    public static Toy Rattle()
    {
        Toy rattle = Toy.Loose(Pictures.Baby.Rattle, Stuff.Plastic).Says(Sounds.Toy.Rattle);
        rattle.GivenTo(CharacterAge.Baby).Sounds(Sounds.Toy.Rattle).Sounds(Sounds.Voice.Baby.Giggle)
            .Swings(degrees: 28).Puffs(Puff.Hearts, 0, -70);
        rattle.GivenTo(age: null).Sounds(Sounds.Toy.Rattle);
        return rattle;
    }

    /// <summary>It goes into any mouth, but only a baby is pleased.</summary>
    public static Toy Dummy()
    {
        Toy dummy = Toy.Loose(Pictures.Baby.Dummy, Stuff.Plastic).Untagged(Figure.HandTags).Tagged(SocketTagValues.CHARACTER_MOUTH);
        dummy.GivenTo(CharacterAge.Baby).Sounds(Sounds.Voice.Baby.Yum).Wobbles().Puffs(Puff.Hearts, 0, -40);
        return dummy;
    }

    /// <summary>It takes both hands, and is as long as the widest arms reach.</summary>
    public static Toy Parcel()
    {
        // Units from either hand.
        const float TO_THE_MIDDLE = 0.81f;
        const float LOWER = 0.51f;

        return Toy.Loose(Pictures.Shop.Parcel, Stuff.Heavy).Bulky()
            .Tagged([.. Enum.GetValues<Side>().Select(side =>
                new SocketHandlerTagData(Figure.HandTag(side)).With(Effect.Offset, -TO_THE_MIDDLE * (int)side, -LOWER))])
            .Affects([Figure.HandTag(Side.Right)], EffectType.DiscardLeftHand, EffectType.RaiseLeftHand, EffectType.DisableLeftHand)
            .Affects([Figure.HandTag(Side.Left)],
                EffectType.DiscardRightHand, EffectType.RaiseRightHand, EffectType.DisableRightHand);
    }

    /// <summary>The hand in it can hold nothing.</summary>
    public static Toy BoxingGlove() =>
        new Toy("Boxing glove", Stuff.Ball, look => look.Put(Icons.BoxingGlove, 0, -16).High(58).Turned(180))
            .WornAt(Figure.GloveTag(Side.Left))
            .Affects([Figure.GloveTag(Side.Left)], EffectType.DiscardLeftHand, EffectType.DisableLeftHand);

    private static void OpensOverItsHolder(this Toy umbrella)
    {
        // Degrees; half its width.
        const float OVER_THE_HEAD = 15;
        const float SHADOW = 26;

        Piece closed = umbrella.FirstPicture.Named("Closed").MovedTo(Board.Offset(0, -UMBRELLA));
        umbrella.Refit().StandingOn(SHADOW);
        Collider2D closedArea = umbrella.Draggable.draggableCollider;
        umbrella.Root.Add<DraggableContextualObject>().modules =
        [
            HeldBy(Side.Left),
            HeldBy(Side.Right),
            new()
            {
                type = Context.InHand,
                target = [Open("Open", 0).Transform],
                draggableCollider = closedArea,
                audio = Sounds.Animal.Wings,
            },
            new() { type = Context.Default, target = [closed.Transform], draggableCollider = closedArea, audio = Sounds.Tap.Rustle },
        ];

        DraggableContextualObject.Module HeldBy(Side side)
        {
            Piece open = Open($"Open {side}", -OVER_THE_HEAD * (int)side);
            PolygonCollider2D area = open.Add<PolygonCollider2D>();
            area.IsTrigger = true;
            area.Points = [Board.Offset(-143, -349), Board.Offset(143, -349), Board.Offset(0, 56)];
            return new()
            {
                type = Context.InSocket,
                socketTags = [Figure.HandTag(side)!],
                target = [open.Transform],
                draggableCollider = area,
            };
        }

        Piece Open(string name, float tilt) =>
            umbrella.Look.Put(Pictures.LivingRoom.UmbrellaOpen, 0, -UMBRELLA).Turned(tilt).Named(name).Hidden();
    }

    extension(Toy toy)
    {
        /// <summary>It has come to somebody of that age, or to anybody; of these moments the first that fits happens.</summary>
        public Moment GivenTo(CharacterAge? age)
        {
            CharacterContextualObject answers = toy.Root.GetOrAdd<CharacterContextualObject>();
            var received = new FrameworkEvent();
            answers.modules =
                [.. answers.modules, new() { useAge = age.HasValue, age = age ?? default, SocketReceived = received }];
            return toy.When(received);
        }

        /// <summary>Whoever gets it uses it at once, as a tap does: they play the violin, or take a photograph.</summary>
        public Toy UsedWhenGiven()
        {
            toy.GivenTo(age: null).Does(toy.Draggable.SimulateTap);
            return toy;
        }

        /// <summary>
        /// Its handle is at that point, in pixels from its pivot: either hand holds it there. If that is not in the middle, one
        /// holds its mirror image, so that the rest points away from the body.
        /// </summary>
        public Toy GrippedAt(float x, float y)
        {
            bool carries = toy.Transform.GetComponentBelow<Socket>() is not null; // others, which would be mirrored with it
            return toy.Tagged([.. Enum.GetValues<Side>().Select(side => new SocketHandlerTagData(Figure.HandTag(side))
                .With(Effect.Offset, Board.Units(MathF.Abs(x) * (int)side), Board.Units(y))
                .With(Effect.Scale, x * (int)side > 0 && !carries ? -1 : 1, 1))]);
        }

        /// <summary>While it is in one of those sockets of a person, it has these effects on them.</summary>
        public Toy Affects(SocketTag?[] sockets, params EffectType[] effects)
        {
            DraggableCharacterEffects affecting = toy.Root.Add<DraggableCharacterEffects>();
            affecting.triggerType = DraggableCharacterEffects.TriggerType.OnReceived;
            affecting.triggeringTags = [.. sockets.OfType<SocketTag>()];
            affecting.effectModules = [.. effects.Select(effect => new EffectModule
            {
                effectType = effect,
                triggerAlsoOnEnable = effect is not (EffectType.DiscardLeftHand or EffectType.DiscardRightHand),
            })];
            return toy;
        }
    }
}
