using Content.Lights;
using static Content.Pictures.Cafe;

namespace Content;

/// <summary>The café behind the bakery's front: a row of machines that make something sweet, and tables to eat it at.</summary>
public sealed class Cafe : Place
{
    public static readonly PlaceDefinition Definition = new Cafe().Define();

    public override float Width => 5960;

    /// <summary>The loft above the café.</summary>
    public override Rect[] FurtherViews => [CafeLoft.View(this)];

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Cafe.Day, Sounds.Cafe.Night);

    public override Doorway[] Doorways =>
    [
        new(Street.Definition, 170, 550, door => door.Layers(DoorOpen, DoorFrame)) { ArrowHeight = 394, View = Pictures.Views.ShopDoor },
    ];

    protected override Asset<Texture2D>[] LoadingTips => [Tips.Hand, Tips.Tap, Tips.Open];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall, Floor);

        // What is behind the window, and the loft's wall. Furnish adds what children touch there.
        scenery.AddCafeWindowView();
        scenery.PaintLoft();
    }

    protected override void Furnish(Stage room)
    {
        room.AddCafeWindow();
        room.AddCeilingLamps([774, 2113, 3465, 5418], switchX: 712, switchY: 380, looks: (LampOff, LampOn));

        // The counters, and the machines on them, from left to right.
        room.AddCakeCounters();
        room.AddCafeDrinks();
        room.AddCafeSweets();
        room.AddCafeCooking();
        room.AddCafeMachines();

        room.AddCafeGuests();
        room.AddSweetShelves();
        room.AddLoft();
    }
}
