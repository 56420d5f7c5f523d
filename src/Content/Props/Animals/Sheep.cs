using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>Sheep that are shorn with the shears. Given wool, a shorn one wears a jumper until its own has grown again.</summary>
public static class Sheep
{
    private const float WOOL_GROWS = 40; // seconds

    private static readonly Muzzle _muzzle = new(SheepHead, SheepEyes, SheepEyelids, SheepMouth, SheepMouthOpen, (10, 0));
    private static readonly Asset<SocketTag> _shearing = SocketTagValues.DefineTag("SHEARING");
    private static readonly Asset<SocketTag> _knitting = SocketTagValues.DefineTag("KNITTING");
    private static readonly Asset<GameObject> _fleece = Toy.Template("Wool", NewWool);

    public static Toy NewSheep(bool isShorn = false)
    {
        Piece wool = null!;
        Piece skin = null!;
        Piece jumper = null!;
        var sheep = new Toy("Sheep", Stuff.Plush, look =>
        {
            look.Put(SheepLegFar, 42, -46);
            look.Put(SheepLegFar, -20, -46);
            look.Put(SheepLeg, 27, -45);
            look.Put(SheepLeg, -35, -45);
            skin = look.Put(SheepBodyShorn);
            jumper = look.Put(SheepJumper);
            wool = look.Put(SheepBodyWoolly);
            _muzzle.AddTo(look, 50, -64);
        });
        sheep.Bulky().Says(Sounds.Animal.Sheep).LikesBrushing().Tapped.Hops();
        Piece body = sheep.Root;
        var reach = Board.Box(0, -70, 170, 130);

        Switch shorn = body.Switch(isShorn).Shows(skin).Hides(wool);
        Switch warm = body.Switch(isShorn).Shows(jumper);
        body.Feeler("Fleece", reach, _shearing).Entered.Does(shorn.OnlyChanges().Execute);
        SimpleSpawner fleece = body.Outlet(0, -120, _fleece);
        shorn.TurnedOn.Does(fleece.SpawnItem).Sounds(Sounds.Farm.Clip).Shakes(sheep.Look, degrees: 5).After(1).Sounds(Sounds.Animal.Sheep);
        shorn.Lasts(WOOL_GROWS).TurnsOff(warm).Sounds(Sounds.Toy.Inflate).Wobbles(sheep.Look);

        Holder needles = new Holder(body.Thing("Needles", 0, -90), Board.Box(0, 20, 150, 120), _knitting).WithoutPreview();
        needles.Add<SocketDestroyOnReceive>();
        needles.Given.TurnsOn(warm).Sounds(Sounds.Handle.Dress).Puffs(Puff.Hearts, 0, -60).Hops(sheep.Look);
        return sheep;
    }

    /// <summary>Held over a sheep, they clip it.</summary>
    public static Toy NewShears() => Toy.Loose(Shears, Stuff.Metal).Says(Sounds.Farm.Clip).HoversOver(_shearing).Hangs();

    public static Toy NewWool() => Toy.Loose(Wool, Stuff.Plush).Tagged(_knitting);
}
