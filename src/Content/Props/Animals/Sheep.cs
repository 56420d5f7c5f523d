using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>
/// Sheep, with shears and wool. Shears that are held over a sheep clip its wool, which falls down as a toy. A shorn sheep that is given
/// wool wears a jumper until its own wool has grown again.
/// </summary>
public static class Sheep
{
    private const float WOOL_GROWING_SECONDS = 40;

    private static readonly Muzzle _muzzle = new(SheepHead, SheepEyes, SheepEyelids, SheepMouth, SheepMouthOpen, MouthAt: (10, 0));

    /// <summary>The tag by which a sheep notices shears.</summary>
    private static readonly Asset<SocketTag> _shearsTag = SocketTagValues.DefineTag("SHEARING");

    /// <summary>The tag by which a sheep takes wool.</summary>
    private static readonly Asset<SocketTag> _woolTag = SocketTagValues.DefineTag("KNITTING");

    private static readonly Asset<GameObject> _wool = Toy.Template("Wool", NewWool);

    /// <param name="isShorn">Whether the sheep begins without wool, in a jumper.</param>
    public static Toy NewSheep(bool isShorn = false)
    {
        (Toy sheep, (Piece skin, Piece jumper, Piece wool)) = Toy.WithParts("Sheep", Stuff.Plush, AddBody);
        sheep.Bulky().SoundsWhenTapped(Sounds.Animal.Sheep).LikesBrushing().Tapped.Hops();

        // The sheep is woolly, shorn, or shorn and dressed. A woolly sheep may be dressed as well, but its wool hides the jumper.
        Switch shorn = sheep.Root.AddSwitch(isShorn).Shows(skin).Hides(wool);
        Switch dressed = sheep.Root.AddSwitch(isShorn).Shows(jumper);
        sheep.AnswersShears(shorn);
        shorn.TurnsOffAfter(WOOL_GROWING_SECONDS).TurnsOff(dressed).Sounds(Sounds.Toy.Inflate).Wobbles(sheep.Look);
        sheep.TakesWool(dressed);
        return sheep;
    }

    /// <summary>Adds the pictures of the sheep, from back to front.</summary>
    private static (Piece Skin, Piece Jumper, Piece Wool) AddBody(Piece look)
    {
        look.Put(SheepLegFar, 42, -46);
        look.Put(SheepLegFar, -20, -46);
        look.Put(SheepLeg, 27, -45);
        look.Put(SheepLeg, -35, -45);
        Piece skin = look.Put(SheepBodyShorn);
        Piece jumper = look.Put(SheepJumper);
        Piece wool = look.Put(SheepBodyWoolly);
        _muzzle.AddTo(look, 50, -64);
        return (skin, jumper, wool);
    }

    /// <summary>Makes shears, which clip a sheep when they are held over it.</summary>
    public static Toy NewShears() =>
        Toy.FromPicture(Shears, Stuff.Metal).SoundsWhenTapped(Sounds.Farm.Shears).NoticedBy(_shearsTag).HangsOnHooks();

    public static Toy NewWool() => Toy.FromPicture(Wool, Stuff.Plush).FitsInto(_woolTag);

    /// <summary>Lets shears clip the sheep. Its wool falls down, and it bleats a second later.</summary>
    private static void AnswersShears(this Toy sheep, Switch shorn)
    {
        Rect reach = Board.Box(0, -70, width: 170, height: 130);
        Moment clipped = sheep.Root.AddHoverZone("Fleece", reach, _shearsTag).HeldOver;
        clipped.Does(shorn.AddIdempotentAction().Execute); // a shorn sheep has no wool that could fall down
        SimpleSpawner fleece = sheep.Root.AddOutlet(0, -120, _wool);
        shorn.TurnedOn.Does(fleece.SpawnItem).Sounds(Sounds.Farm.Shears).Shakes(sheep.Look, degrees: 5)
            .After(seconds: 1).Sounds(Sounds.Animal.Sheep);
    }

    /// <summary>Lets the sheep take wool, which vanishes and becomes its jumper.</summary>
    private static void TakesWool(this Toy sheep, Switch dressed)
    {
        Piece needles = sheep.Root.AddGroup("Needles", 0, -90);
        Holder knitting = new Holder(needles, Board.Box(0, 20, width: 150, height: 120), _woolTag).WithoutPreview();
        knitting.Add<SocketDestroyOnReceive>();
        knitting.GivenByFinger.TurnsOn(dressed).Sounds(Sounds.Handling.Dress).Puffs(Puff.Hearts, 0, -60).Hops(sheep.Look);
    }
}
