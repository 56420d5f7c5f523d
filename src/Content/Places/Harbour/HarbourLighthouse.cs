using Content.Cooking;
using Content.Games;
using Content.Toys;
using Content.Ways;
using static Content.Pictures.Harbour;

namespace Content;

/// <summary>The lighthouse on its rock: its beam sweeps over the sea at night, and a winch takes lunch up to the gallery.</summary>
internal static class HarbourLighthouse
{
    private const float GALLERY_Y = -238;

    public static void AddLighthouse(this Stage room)
    {
        room.AddFurniture("Rock", Harbour.ROCK_X, Harbour.ROCK_TOP_Y).Layers(Rock).AddSnowOnEdge(left: -170, right: 250, y: 0);
        Piece tower = room.AddFurniture("Lighthouse", Harbour.ROCK_X, Harbour.ROCK_TOP_Y + 1);
        tower.Put(Lighthouse).Tapped().Wobbles().Sounds(Sounds.Tap.Wood);
        tower.AddLamp();
        tower.AddEntrance();

        // Only children fit onto the gallery: a grown-up's head would be beyond the upper edge of the view.
        tower.AddFoothold(-140, GALLERY_Y).ForChildren().AddPerson(HarbourPeople.Lookout).Wears(Telescopes.Spyglass);
        tower.AddFoothold(140, GALLERY_Y).ForChildren();
        tower.Put(LighthouseRail, 0, -236);
        Holder lunch = tower.AddWinch(-170, -214, crankX: -76, crankY: -92);
        lunch.AddToy(Foods.Bread, -24);
        lunch.AddToy(Foods.RedApple, 24);

        Surface ground = room.AddFurniture("On the rock", Harbour.ROCK_X, Harbour.ROCK_TOP_Y + 2).AddShelf(left: -180, right: 210, y: 0)
            .MadeOf(Grounds.Grass);
        ground.AddToy(CuddlyToys.Seal, 130, height: 56);
        ground.AddToy(Playthings.Kite, -130);
        room.AddLookoutsTelescope(Harbour.ROCK_X + 190, Harbour.ROCK_TOP_Y + 1);
    }

    /// <summary>Adds the lamp at the top. At night it goes on by itself, and its beam swings to and fro.</summary>
    private static void AddLamp(this Piece tower)
    {
        Piece lantern = tower.AddGroup("Lantern", 0, -262);
        Piece beam = lantern.Put(LighthouseBeam, 0, -26).IgnoredByFingers().Glowing().MadeOfLight(strength: 0.7f);
        Switch lit = lantern.AddToggle(LighthouseLampOff, LighthouseLampOn, sound: Sounds.Switch.Lamp, glows: true);
        lit.Shows(beam).Sways(beam, degrees: 9, seconds: 6).Shows(lantern.AddLight(0, -26));
        tower.AtNight().AlsoSwitches(lit);
    }

    /// <summary>Adds the door of the tower, behind which a cat sits.</summary>
    private static void AddEntrance(this Piece tower)
    {
        Piece entrance = tower.AddGroup("Entrance", 32, 0).Scaled(0.9f);
        Piece shut = entrance.Put(LighthouseDoorClosed);
        Piece open = entrance.AddGroup("Open");
        Piece doorway = open.Put(LighthouseDoorOpen);
        Piece cat = open.Put(Icons.Cat, 6, -40).ScaledToHeight(76);
        entrance.AddSwitch().FlippedBy(shut, doorway).OpenedByKey(shut).Opens(shut, open, DoorSounds.Cupboard);
        cat.Eats().Pressed().Hops(height: 30).Sounds(Sounds.Animal.Cat).Puffs(Puff.Hearts, 0, -60);
        cat.CanBePulledOut();
    }
}
