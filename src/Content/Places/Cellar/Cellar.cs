using Content.Lights;
using static Content.Pictures.Cellar;

namespace Content;

/// <summary>The cellar under the kitchen: washing day, the cleaning crew, a workshop, and doors that keep secrets.</summary>
public sealed class Cellar : Place
{
    public static readonly PlaceDefinition Definition = new Cellar().Define();

    public override float Width => 5040;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Cellar.Day, Sounds.Cellar.Night);

    public override Doorway[] Doorways =>
    [
        new(Kitchen.Definition, 140, Board.FLOOR_Y, stairs => stairs.Layers(Stairs)) { ArrowHeight = 404, ArrowTurn = -90 },
    ];

    protected override Asset<Texture2D>[] LoadingTips => [Tips.Hand, Tips.Tap, Tips.Open];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall, Floor);
        scenery.AddCellarWindowView();
        scenery.AddLaundryFromBathroom();
    }

    protected override void Furnish(Stage room)
    {
        room.AddCeilingLamps([1180, 2060, 3100, 4920], switchX: 290, switchY: 380, looks: (LampOff, LampOn));

        room.AddCellarLaundry(); // from x = 260 to 1560
        room.AddCellarCleaning(); // from 1560 to 2080
        room.AddCellarWorkshop(); // from 2080 to 3120
        room.AddCellarStove(); // from 3120 to 3480
        room.AddCellarPuzzles(); // from 3480 to 4980

        room.AddCellarToys();
    }
}
