using Content.Fairies;
using static Content.Pictures.WitchKitchen;

namespace Content;

/// <summary>
/// The kitchen of a kind and untidy witch, where a cauldron turns strange ingredients into potions. From left to right there are shelves,
/// the cauldron, machines, and a corner to read in.
/// </summary>
/// <remarks>Positions are pixels from the upper left corner of the kitchen.</remarks>
public sealed class WitchKitchen : Place
{
    public static readonly PlaceDefinition Definition = new WitchKitchen().Define();

    public override float Width => 4500;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Witch.Day, Sounds.Witch.Night);

    public override Doorway[] Doorways =>
    [
        new(Campsite.Definition, 146, 550, door => door.Layers(DoorClosed, DoorFrame)) { ArrowHeight = 376 },
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall, Pictures.WitchKitchen.Floor);
        float[] timberXs = [300, 1290, 2226, 3056, 3800, 4420];
        scenery.PutAlong(Timber, timberXs, Board.FLOOR_Y);
        scenery.AddPawPrints();
        scenery.AddWindowView(WindowView, WitchKitchenCorner.WINDOW_X, WitchKitchenCorner.WINDOW_Y);
    }

    protected override void Furnish(Stage room)
    {
        room.AddPotionCauldron(RecipeBook.Moon, 1010, 604);
        room.AddOrnament(Pictures.WitchKitchen.Palette, 1806, 140).WobblesWhenPressed(Sounds.Tap.Wood); // a painter's, on the wall
        room.AddWitchMachines();
        room.AddWitchCorner(); // from x = 3100 on
        room.AddWitchPets();
        room.AddWitchShelves();
        room.AddWitchThings();
        room.AddFlyingBroom(4220, 440).AddPerson(WitchKitchenPeople.Alva);
        room.AddWitchFriends();
    }
}
