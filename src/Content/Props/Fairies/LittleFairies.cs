using static Content.Pictures.Mountain;
using Context = Framework.Extensions.DraggableContextualObject.Module.Type;

namespace Content.Fairies;

/// <summary>
/// Small fairies, which are toys. They fly wherever they are let go, sit on chairs and hands, and sleep in beds. Each tap gives them
/// another dress. One of them is the companion of a hero.
/// </summary>
public static partial class LittleFairies
{
    /// <summary>The tag by which fairies fit into holders that take nobody else.</summary>
    public static readonly Asset<SocketTag> FairyPlaceTag = SocketTagValues.DefineTag("FAIRY_STANDING");

    // Where the pictures have their pivot, in pixels below the fairy's middle.
    private const float STANDING_Y = 55; // the feet
    private const float SITTING_Y = STANDING_Y - 18; // the hips

    private const float WING_FRAME_SECONDS = 0.12f; // while she stands or flies; sitting, she moves her wings more slowly

    /// <summary>
    /// The colours of the dresses. Each tap gives a fairy the next colour, and the other one of two cuts. As there are seven colours, she
    /// looks the same only at every fourteenth tap.
    /// </summary>
    private static readonly Color[] _dressColors =
    [
        Color.Hex(0x8fd6f5), Color.Hex(0xffd45e), Color.Hex(0xff9fc0), Color.Hex(0xb39bf0), Color.Hex(0x9fe08a),
        Color.Hex(0xffae7a), Color.Hex(0xfff6fb),
    ];

    private static readonly Puff _dust = new("Fairy dust", new(FairyDust)
    {
        Count = 3,
        Size = 0.5f,
        Speed = 0.7f,
        Gravity = 0.12f,
        Seconds = 1.3f,
        SpreadDegrees = 110,
        SpinDegreesPerSecond = 40,
    });

    /// <summary>Adds a fairy who flies at this position, and is nobody's companion.</summary>
    /// <param name="dress">The index of the colour of her dress, from 0 to 6.</param>
    public static Toy AddFairy(this ToyHolder room, float x = 0, float y = 0, int dress = 2)
    {
        Toy fairy = NewFairy("Fairy", _dressColors[dress]);
        fairy.Root.GameObject.GetRequiredComponent<LumaretGlisk>().wasFlying = true;
        return room.AddToy(fairy, x, y).WithShadowRadius(0); // she flies, and so has no shadow
    }

    /// <summary>Makes a fairy with her three poses, of which one is shown at a time.</summary>
    private static Toy NewFairy(string name, Color dressColor)
    {
        // These are set by the function below, which the constructor of the toy calls. The other poses are added later, and don't count for
        // the size of the toy.
        Pose standing = null!;
        Piece wand = null!;
        var fairy = new Toy(name, Stuff.Plush, look =>
        {
            standing = look.AddPose("Standing", STANDING_Y, FairyStanding, FairyDressPetalsStanding, wingsY: -32);
            wand = standing.Body.Put(FairyWand, 23, -19).Turned(24);
        });
        Pose sitting = fairy.Look.AddPose("Sitting", SITTING_Y, FairySitting, FairyDressPetalsSitting, wingsY: -14);
        Piece sleeping = fairy.Look.AddGroup("Sleeping", 0, SITTING_Y);
        sleeping.Put(FairyWings2, 14, -24).Scaled(0.7f);
        sleeping.Put(FairySleeping);

        LumaretGlisk habits = fairy.Root.Add<LumaretGlisk>();
        habits.standingState = standing.Body.Transform;
        habits.sitState = sitting.Body.Hidden().Transform;
        habits.sleepState = sleeping.Hidden().Transform;
        habits.standingDress = standing.Dress.DyedIn(dressColor);
        habits.sittingDress = sitting.Dress.DyedIn(dressColor);
        habits.defaultColor = dressColor;

        fairy.Draggable.ignoreGravity = true;
        fairy.Root.Glowing(amount: 0.5f);
        fairy.Root.Always().Animates(standing.Wings, WING_FRAME_SECONDS, FairyWings1, FairyWings2)
            .Animates(sitting.Wings, 3 * WING_FRAME_SECONDS, FairyWings1, FairyWings2);
        fairy.ChangesPoseByPlace(habits);
        fairy.ChangesDressAtTaps(habits, wand);
        fairy.LeavesDustWhileCarried();
        return fairy;
    }

    private static Pose AddPose(this Piece look, string name, float y, Picture body, Picture dress, float wingsY)
    {
        Piece pose = look.AddGroup(name, 0, y);
        Piece wings = pose.Put(FairyWings1, 0, wingsY);
        return new Pose(pose, wings, pose.Layers(body).Put(dress));
    }

    /// <summary>Gives a dress its first colour, and the action that fades it into other colours.</summary>
    private static SpriteRenderer DyedIn(this Piece dress, Color color)
    {
        ActionSpriteTint dye = dress.Tinted(color).AddTint(seconds: 0.3f);
        dye.tint.executeValue = color;
        dye.tint.revertValue = color; // it never fades back
        return dress.Renderer;
    }

    /// <summary>Makes the fairy sleep in beds, sit on seats and hands, and stand or fly anywhere else.</summary>
    private static void ChangesPoseByPlace(this Toy fairy, LumaretGlisk habits)
    {
        // In a bed, the fairy is moved by so many units, to lie with her head on the pillow.
        SocketHandlerTagData[] beds = [.. Tags.Lying.Select(bed => new SocketHandlerTagData(bed).With(Effect.Offset, -0.2f, 0.12f))];
        fairy.FitsInto(Tags.Sitting).FitsInto(beds)
            .KeptOutOf(SocketTagValues.SANITARY_TRASHCAN) // nobody throws a fairy away
            .NoticedBy(WishTables.HoveringFairyTag).FitsInto(FairyPlaceTag);
        fairy.Root.Add<DraggableContextualObject>().modules =
        [
            NewPose(Context.InSocket, habits.sleepState, habits.ChangeToSleep, Tags.Lying),
            NewPose(Context.InSocket, habits.sitState, habits.ChangeToSit, [.. Tags.Sitting, .. Figure.HandTags]),
            NewPose(Context.Default, habits.standingState, habits.ChangeToStand),
        ];

        static DraggableContextualObject.Module NewPose(
            Context context, Transform? pose, Action showPose, params SocketTag?[] places) => new()
            {
                type = context,
                target = [pose!],
                socketTags = [.. places.OfType<SocketTag>()],
                events = new FrameworkEvent().Wire(showPose),
            };
    }

    /// <summary>Makes each tap change the colour and the cut of the dress. The fairy turns round, sings and swings her wand.</summary>
    private static void ChangesDressAtTaps(this Toy fairy, LumaretGlisk habits, Piece wand)
    {
        // A wired call can't find out which colour is next, but this list can. At each tap, GetValue reads the next colour, and the list
        // calls ChangeColor with it.
        DataHolderColor colors = fairy.Root.Add<DataHolderColor>();
        colors.values = [.. _dressColors];
        colors.WireRequested(color => habits.ChangeColor(color));

        Sprite petalsSitting = FairyDressPetalsSitting;
        Sprite petalsStanding = FairyDressPetalsStanding;
        Sprite starSitting = FairyDressStarSitting;
        Sprite starStanding = FairyDressStarStanding;
        Switch wearsStarDress = fairy.Root.AddSwitch();
        wearsStarDress.TurnedOn.Event.WireCall(() => habits.ChangeDress(starSitting, starStanding));
        wearsStarDress.TurnedOff.Event.WireCall(() => habits.ChangeDress(petalsSitting, petalsStanding));

        fairy.SoundsWhenTapped(Sounds.Fairy.First, Sounds.Fairy.Second, Sounds.Fairy.Third, Sounds.Fairy.Fourth, Sounds.Fairy.Fifth);
        Moment tapped = fairy.Tapped;
        tapped.Flips(wearsStarDress).Spins(seconds: 0.7f).Swings(wand, degrees: 30).Puffs(_dust, 0, -20).Puffs(Puff.Sparkles, 0, -40);
        tapped.Event.WireCall(() => colors.GetValue());
    }

    /// <summary>Makes fairy dust fall while a finger carries the fairy.</summary>
    private static void LeavesDustWhileCarried(this Toy fairy)
    {
        Switch trail = fairy.Root.AddSwitch().Streams(_dust, 0, 20, perSecond: 9);
        fairy.PickedUp.Sounds(Sounds.Animal.Wings, volume: 0.5f).TurnsOn(trail);
        fairy.LetGo.TurnsOff(trail);
    }

    /// <summary>The pictures of a fairy who stands, or of one who sits.</summary>
    /// <param name="Body">The whole pose, with wings and dress.</param>
    private sealed record Pose(Piece Body, Piece Wings, Piece Dress);
}
