using static Content.Pictures.Skins;
using Small = Content.Pictures.Gifts;

namespace Content;

/// <summary>
/// All looks that a child can give to furniture, by an icon above it. One or two looks of each piece are there from the start. The others
/// are daily gifts, a gift for installing another game, or for sale at a stall (<see cref="Shops.LookShops"/>).
/// </summary>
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

    // All looks of each piece of furniture. Those that are there from the start come first.
    public static readonly Look[] Sofa = [PlainSofa, BlueSofa, StarrySofa, WavySofa];
    public static readonly Look[] Armchair = [PlainArmchair, DaisyArmchair, HeartArmchair];
    public static readonly Look[] Fridge = [PlainFridge, MintFridge, CowFridge, DottedFridge];
    public static readonly Look[] CoralSofa = [PlainCoralSofa, LagoonSofa];
    public static readonly Look[] ShellBed = [PlainShellBed, LilacShellBed];

    /// <summary>The manager that unpacks new looks, and shows the icons on the furniture.</summary>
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

    /// <summary>Lets a piece of furniture change its look.</summary>
    /// <param name="furniture">The name of the piece, which must be in the room already, with its first look.</param>
    /// <param name="x">The middle of the icon that opens the chooser.</param>
    /// <param name="y">The middle of the icon that opens the chooser.</param>
    /// <param name="owned">How many of the looks are there from the start.</param>
    /// <returns>The icon, to which <see cref="DailyGifts.AddLookAsDailyGift"/> can add a gift.</returns>
    public static Piece AddLooks(this Stage room, string furniture, Look[] looks, float x, float y, int owned = 1)
    {
        List<SpriteRenderer> drawnParts =
            room.Transform.FindChild(furniture)!.GetComponentsBelow<SpriteRenderer>(includeInactive: true);
        Piece icon = room.AddGroup($"{furniture} looks", x, y); // saves know the furniture's present look by this name
        Skin skin = icon.Add<Skin>();
        skin.skinTags = [.. looks.Select(look => look.Value)];
        skin.defaultSkins = owned;
        skin.spriteRenderers = [.. looks[0].Parts.Select(part => drawnParts.Single(renderer => renderer.Sprite == part.Value))];
        skin.skinReceivedIcon = icon.AddSkinIcon();
        return icon;
    }
}
