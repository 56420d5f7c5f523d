using static Content.Pictures.Street;

namespace Content;

/// <summary>
/// The front of the town house in the street. What shows in its windows and on its roof hints at the dance floor, the salon and the arcade
/// inside.
/// </summary>
/// <remarks>Positions are pixels to the right and down, from the middle of the front's foot.</remarks>
internal static class StreetTownHouse
{
    public static void AddTownHouse(this Backdrop scenery)
    {
        Piece house = scenery.AddFront(StreetFronts.TOWN_HOUSE_X, Townhouse, TownhouseDoorClosed);
        house.WobblesWhenTapped(Sounds.Door.Knock).LitAtNight(TownhouseLights);
        house.AddSnowOnEdge(left: -106, right: -62, y: -478).AddSnowOnEdge(left: 212, right: 256, y: -478);
        Moment helicopterTouched = house.AddOrnament(Icons.Helicopter, 236, -480, height: 56).Pressed();
        helicopterTouched.Sounds(Sounds.Kitchen.Fan).Puffs(Puff.Dust).Hops(height: 40, sideways: 110, seconds: 2.4f);
        house.AddWindows();
    }

    /// <summary>Adds what is seen in the lit windows. At night there is a dance floor behind the upper ones.</summary>
    private static void AddWindows(this Piece house)
    {
        Piece windows = house.AddGroup("Windows").Glowing(amount: 0.9f);
        Piece dance = windows.AddGroup("Dance floor").Glowing(); // brighter than the other windows
        Piece light = dance.Put(TownhouseDance1);
        Switch party = dance.AtNightInScenery().Shows(light);
        party.Animates(light, secondsEach: 0.7f, TownhouseDance1, TownhouseDance2, TownhouseDance3);
        party.Streams(Puff.Notes, 3, -470, perSecond: 0.7f);

        windows.AddWare(Icons.MirrorBall, -16, -436, height: 32).Spins(turns: 2).PlaysNextSound(Sounds.ToyMusic.PianoKeys)
            .Puffs(Puff.Notes, 0, -20);
        windows.AddWare(Icons.PottedPlant, 146, -431, height: 52).Hops(height: 12).Sounds(Sounds.House.Snip)
            .Puffs(Puff.Leaves, 0, -40);
        windows.AddWare(Icons.MantelpieceClock, 146, -163, height: 46).Swings().Sounds(Sounds.Clock.Cuckoo);
        windows.AddWare(Icons.Joystick, 199, -163, height: 42).Shakes().PlaysNextSound(Sounds.Toy.RobotPhrases)
            .Puffs(Puff.Sparkles, 0, -20);
        windows.Put(TownhouseGlass);
    }
}
