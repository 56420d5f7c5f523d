using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Pictures.Mountain;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;
using Context = Framework.Extensions.DraggableContextualObject.Module.Type;

namespace Content.Fairies;

/// <summary>
/// Small fairies who fly wherever they are let go, sit on chairs and hands, and sleep in beds. Each tap gives them another dress.
/// </summary>
public static class LittleFairies
{
    /// <summary>She has a fairy for a companion, who finds her by her name.</summary>
    public static readonly CastMember Hero =
        new("Neva", Girl, Cocoa, Waves, Ginger, Jeans.In(0x5c6fb5), Pullover.In(0xf8749f), RainBoots, Scarf, HeroMask)
        { Mood = Laugh };

    /// <summary>What she wears and holds as a hero. Where she comes as everybody knows her, it is gone.</summary>
    public static readonly Asset<KeyTag> Mask = Tags.DefineKind("Hero's mask");
    public static readonly Asset<KeyTag> Horn = Tags.DefineKind("Hero's horn");

    /// <summary>Where only fairies fit, and stand.</summary>
    public static readonly Asset<SocketTag> Stand = SocketTagValues.DefineTag("FAIRY_STANDING");

    private const float FEET = 55; // below her pivot, which is her middle
    // Seconds; stars a second.
    private const float WING_BEAT = 0.12f;
    private const float TRAIL = 9;

    // Their number is odd and there are two dresses: so she looks the same only every fourteenth time.
    private static readonly Color[] _colours =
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
        Fan = 110,
        Spin = 40,
    });

    private static Accessory HeroMask => new("pirate-bay/hero-mask", () => SocketTagValues.CHARACTER_FACE, Stuff.Cloth)
    {
        Knack = mask => mask.OfKind(Mask),
    };

    /// <summary>Adds a fairy who flies there, and belongs to nobody.</summary>
    /// <param name="dress">The number of its colour.</param>
    public static Toy Fairy(this ToyHolder room, float x = 0, float y = 0, int dress = 2)
    {
        Toy fairy = NewFairy("Fairy", _colours[dress]);
        fairy.Root.Own<LumaretGlisk>().wasFlying = true;
        return room.Take(fairy, x, y).StandingOn(0);
    }

    /// <summary>Adds the hero, with her feet there, and her companion.</summary>
    public static Person HeroWithFairy(this ToyHolder room, float x = 0, float y = 0)
    {
        Toy horn = Toy.Loose(Pictures.PirateBay.HeroHorn, Stuff.LightMetal).Says(Sounds.Fairy.HeroHorn).OfKind(Horn).UsedWhenGiven();
        horn.Tapped.Puffs(Puff.Notes, 40, -30);
        return room.Person(Hero, x, y).Holds(horn).WithFairy();
    }

    /// <summary>Gives somebody a companion, who flies beside their head.</summary>
    private static Person WithFairy(this Person hero)
    {
        // On this side she is above the head of a sleeper. A blanket hides the other parts of the rig.
        Piece shoulder = hero.Toy.Look.Joint("Fairy's place", 148, -140);
        shoulder.Transform.SiblingIndex = 0;

        Toy fairy = NewFairy("Companion", _colours[0]).StandingOn(0);
        fairy.Transform.SetParent(shoulder.Transform, keepWorld: false);
        fairy.Transform.LocalXY = Board.Offset(-50, 0);
        LumaretGlisk companion = fairy.Root.Own<LumaretGlisk>();
        companion.isGlisk = true;
        companion.attachedCharacter = hero.Who.Name;
        return hero;
    }

    private static Toy NewFairy(string name, Color colour)
    {
        Piece standing = null!;
        Piece sitting = null!;
        Piece sleeping = null!;
        Piece wand = null!;
        Piece standingDress = null!;
        Piece sittingDress = null!;
        Piece standingWings = null!;
        Piece sittingWings = null!;
        var fairy = new Toy(name, Stuff.Plush, look =>
        {
            standing = look.Thing("Standing", 0, FEET);
            standingWings = standing.Put(FairyWings1, 0, -32);
            standingDress = standing.Layers(FairyStanding).Put(FairyDressPetalsStanding);
            wand = standing.Put(FairyWand, 23, -19).Turned(24);
        });
        sitting = fairy.Look.Thing("Sitting", 0, FEET - 18);
        sittingWings = sitting.Put(FairyWings1, 0, -14);
        sittingDress = sitting.Layers(FairySitting).Put(FairyDressPetalsSitting);
        sleeping = fairy.Look.Thing("Sleeping", 0, FEET - 18);
        sleeping.Put(FairyWings2, 14, -24).Scaled(0.7f);
        sleeping.Put(FairySleeping);

        LumaretGlisk wings = fairy.Root.Add<LumaretGlisk>();
        wings.standingState = standing.Transform;
        wings.sitState = sitting.Hidden().Transform;
        wings.sleepState = sleeping.Hidden().Transform;
        wings.standingDress = Dyed(standingDress);
        wings.sittingDress = Dyed(sittingDress);
        wings.defaultColor = colour;

        fairy.Draggable.ignoreGravity = true;
        fairy.Root.Glowing(0.5f);
        fairy.Root.Always().Flickers(standingWings, WING_BEAT, FairyWings1, FairyWings2)
            .Flickers(sittingWings, 3 * WING_BEAT, FairyWings1, FairyWings2);
        fairy.Rests(wings).Answers(wings, wand);
        return fairy;

        SpriteRenderer Dyed(Piece dress)
        {
            ActionSpriteTint dye = dress.Tinted(colour).Dye(0.3f);
            dye.tint.executeValue = colour;
            dye.tint.revertValue = colour;
            return dress.Renderer;
        }
    }

    // Where she is put says how she is.
    private static Toy Rests(this Toy fairy, LumaretGlisk wings)
    {
        fairy.Tagged(Tags.Sitting).Tagged([.. Tags.Lying.Select(bed => new SocketHandlerTagData(bed).With(Effect.Offset, -0.2f, 0.12f))])
            .Untagged(SocketTagValues.SANITARY_TRASHCAN).HoversOver(WishTables.FairysPlace).Tagged(Stand);
        fairy.Root.Add<DraggableContextualObject>().modules =
        [
            In(Context.InSocket, wings.sleepState, wings.ChangeToSleep, Tags.Lying),
            In(Context.InSocket, wings.sitState, wings.ChangeToSit, [.. Tags.Sitting, .. Figure.Hands]),
            In(Context.Default, wings.standingState, wings.ChangeToStand),
        ];
        return fairy;

        static DraggableContextualObject.Module In(Context context, Transform? pose, Action change, params SocketTag?[] places) => new()
        {
            type = context,
            target = [pose!],
            socketTags = [.. places.OfType<SocketTag>()],
            events = new FrameworkEvent().Wire(change),
        };
    }

    private static void Answers(this Toy fairy, LumaretGlisk wings, Piece wand)
    {
        DataHolderColor wardrobe = fairy.Root.Add<DataHolderColor>();
        wardrobe.values = [.. _colours];
        wardrobe.WireRequested(colour => wings.ChangeColor(colour));

        Sprite sitting = FairyDressPetalsSitting;
        Sprite standing = FairyDressPetalsStanding;
        Sprite starSitting = FairyDressStarSitting;
        Sprite starStanding = FairyDressStarStanding;
        Switch stars = fairy.Root.Switch();
        stars.TurnedOn.Event.WireCall(() => wings.ChangeDress(starSitting, starStanding));
        stars.TurnedOff.Event.WireCall(() => wings.ChangeDress(sitting, standing));

        fairy.Says(Sounds.Fairy.First, Sounds.Fairy.Second, Sounds.Fairy.Third, Sounds.Fairy.Fourth, Sounds.Fairy.Fifth);
        fairy.Tapped.Flips(stars).Spins(seconds: 0.7f).Swings(wand, degrees: 30).Puffs(_dust, 0, -20).Puffs(Puff.Sparkles, 0, -40)
            .Event.WireCall(() => wardrobe.GetValue());

        Switch trail = fairy.Root.Switch().Streams(_dust, 0, 20, TRAIL);
        fairy.PickedUp.Sounds(Sounds.Animal.Wings, 0.5f).TurnsOn(trail);
        fairy.LetGo.TurnsOff(trail);
    }
}
