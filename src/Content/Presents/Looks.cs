using static Content.Pictures.Skins;
using Small = Content.Pictures.Gifts;

namespace Content;

/// <summary>The furniture's looks: plain colours are there from the start; of the patterns one is a gift, one for sale.</summary>
public static class Looks
{
    public static readonly Look PlainSofa =
        new("SofaPlain", Small.SofaPlain, Pictures.LivingRoom.SofaBack, Pictures.LivingRoom.SofaFront);

    public static readonly Look BlueSofa = new("SofaBlue", Small.SofaBlue, SofaBlueBack, SofaBlueFront);
    public static readonly Look StarrySofa = new("SofaStars", Small.SofaStars, SofaStarsBack, SofaStarsFront);
    public static readonly Look WavySofa = new("SofaWaves", Small.SofaWaves, SofaWavesBack, SofaWavesFront) { GivenBy = App.SEA };

    public static readonly Look PlainArmchair =
        new("ArmchairPlain", Small.ArmchairPlain, Pictures.LivingRoom.ArmchairBack, Pictures.LivingRoom.ArmchairFront);

    public static readonly Look DaisyArmchair =
        new("ArmchairDaisies", Small.ArmchairDaisies, ArmchairDaisiesBack, ArmchairDaisiesFront);

    public static readonly Look HeartArmchair =
        new("ArmchairHearts", Small.ArmchairHearts, ArmchairHeartsBack, ArmchairHeartsFront);

    public static readonly Look PlainFridge = new(
        "FridgePlain", Small.FridgePlain, Pictures.Kitchen.Fridge, Pictures.Kitchen.FridgeUpperClosed,
        Pictures.Kitchen.FridgeLowerClosed, Pictures.Kitchen.FridgeUpperOpen, Pictures.Kitchen.FridgeLowerOpen);

    public static readonly Look MintFridge = new(
        "FridgeMint", Small.FridgeMint, FridgeMintBody, FridgeMintUpperClosed, FridgeMintLowerClosed, FridgeMintUpperOpen,
        FridgeMintLowerOpen);

    public static readonly Look CowFridge = new(
        "FridgeCow", Small.FridgeCow, FridgeCowBody, FridgeCowUpperClosed, FridgeCowLowerClosed, FridgeCowUpperOpen,
        FridgeCowLowerOpen);

    public static readonly Look DottedFridge = new(
        "FridgeDots", Small.FridgeDots, FridgeDotsBody, FridgeDotsUpperClosed, FridgeDotsLowerClosed, FridgeDotsUpperOpen,
        FridgeDotsLowerOpen);

    public static readonly Look PlainCoralSofa =
        new("CoralSofaPlain", Small.CoralSofaPlain, Pictures.SeaBed.CoralSofaBack, Pictures.SeaBed.CoralSofaFront);

    public static readonly Look LagoonSofa =
        new("CoralSofaLagoon", Small.CoralSofaLagoon, CoralSofaLagoonBack, CoralSofaLagoonFront);

    public static readonly Look PlainShellBed =
        new("ShellBedPlain", Small.ShellBedPlain, Pictures.SeaBed.ShellBedBack, Pictures.SeaBed.ShellBedFront);

    public static readonly Look LilacShellBed = new("ShellBedLilac", Small.ShellBedLilac, ShellBedLilacBack, ShellBedLilacFront);

    public static readonly Look[] Sofa = [PlainSofa, BlueSofa, StarrySofa, WavySofa];
    public static readonly Look[] Armchair = [PlainArmchair, DaisyArmchair, HeartArmchair];
    public static readonly Look[] Fridge = [PlainFridge, MintFridge, CowFridge, DottedFridge];
    public static readonly Look[] CoralSofa = [PlainCoralSofa, LagoonSofa];
    public static readonly Look[] ShellBed = [PlainShellBed, LilacShellBed];

    public static readonly Asset<SkinsManager> Manager = new("Managers/SkinsManager", () => new SkinsManager
    {
        data = new SkinsManagerData
        {
            menuButton = SkinControls.MenuButton,
            skinsAreHiddenSprite = Pictures.Ui.ButtonSkins,
            skinsAreVisibleSprite = Pictures.Ui.ButtonSkinsOn,
            buttonSound = Sounds.Ui.Click,
            notificationSprite = Pictures.Ui.BadgeNew,
            skins = [.. All.Select(look => look.ToData())],
        },
        skinController = SkinControls.Chooser,
        appInfoData = App.Family,
        dailyGiftUnbox = Unboxing.Present,
        truckSkinUnbox = Unboxing.Parcel,
        boughtSkinsUnbox = Unboxing.Parcel,
    });

    public static IEnumerable<Look> All => DeclaredObjects.FindAll<Look>(typeof(Looks).Assembly);

    /// <summary>Lets a piece of furniture that stands in the room already change its look, by an icon at that point.</summary>
    /// <param name="owned">So many of the first looks are there from the start; with two, there is a choice at once.</param>
    public static Piece AddLooks(this Stage room, string furniture, Look[] looks, float x, float y, int owned = 1)
    {
        List<SpriteRenderer> drawn =
            room.Transform.FindChild(furniture)!.GetComponentsBelow<SpriteRenderer>(includeInactive: true);
        Piece wardrobe = room.AddGroup($"{furniture} looks", x, y); // the saves know it by this name
        Skin skin = wardrobe.Add<Skin>();
        skin.skinTags = [.. looks.Select(look => look.Value)];
        skin.defaultSkins = owned;
        skin.spriteRenderers = [.. looks[0].Parts.Select(part => drawn.Single(renderer => renderer.Sprite == part.Value))];
        skin.skinReceivedIcon = wardrobe.AddSkinIcon();
        return wardrobe;
    }
}
