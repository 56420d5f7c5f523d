using Content.Animals;
using Content.Castle;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Music;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.Fairground;

namespace Content;

/// <summary>The puppets and the prizes of the fair, and what lies on the ground between its stalls.</summary>
internal static class FairgroundThings
{
    public static void AddPuppets(this Surface stage)
    {
        stage.AddPuppet(PuppetKing1, PuppetKing2, Sounds.Fair.King, -84);
        stage.AddPuppet(PuppetDragon1, PuppetDragon2, Sounds.Fair.Dragon, 58);
    }

    /// <param name="boards">The boards of the shelf of prizes, from the top.</param>
    public static void AddPrizes(this Surface[] boards)
    {
        boards[0].AddToy(FairPrizes.Fox, -88);
        boards[0].AddToy(FairPrizes.Rabbit, 0);
        boards[0].AddToy(FairPrizes.Bear, 88);
        boards[1].AddToy(FairPrizes.Frog, -88);
        boards[1].AddToy(FairPrizes.Mouse, 0);
        boards[1].AddToy(FairPrizes.Cat, 88);
        boards[2].AddToy(FairPrizes.Rosette, -84);
        boards[2].AddToy(Playthings.Trophy, 8);
        boards[2].AddClothing(Clothes.Crown, 90);
    }

    /// <summary>Adds a pumpkin that is a coach for one person.</summary>
    public static void AddPumpkin(this Stage room, float x, float y)
    {
        Piece pumpkin = room.AddFurniture("Pumpkin", x, y, shadowRadius: 60).AddGroup("Coach", 0, -44).Layers(SeatPumpkinBack);
        Holder passenger = pumpkin.AddSeat(0, -24).HidesBelow(62);
        passenger.GivenByFinger.Hops(pumpkin, height: 16).Sounds(Sounds.Magic.Appear).Puffs(Puff.Sparkles, 0, -60);
        pumpkin.Put(SeatPumpkinFront).WobblesWhenPressed(Sounds.Tap.Boing);
    }

    public static void AddFairToys(this Stage room)
    {
        AddLostTickets(room, 470, 736);
        AddCatWithWool(room, 790, 726);
        AddTreats(room, 1068, 738);
        AddWaitingPuppets(room, 2346, 738);
        AddPlaythings(room, 2860, 740);
        AddBand(room, 3330, 738);
        AddLuggage(room, 4070, 738);
    }

    private static void AddLostTickets(Stage room, float x, float y)
    {
        room.AddToy(FairTickets.Star, x - 30, y - 14).Leaning(degrees: -18);
        room.AddToy(FairTickets.Crown, x + 8, y + 2).Leaning(degrees: 6);
        room.AddToy(FairTickets.Heart, x + 52, y - 8).Leaning(degrees: 22);
        room.AddCoin(x + 96, y + 8);
    }

    private static void AddTreats(Stage room, float x, float y)
    {
        room.AddToy(Foods.Popcorn, x, y - 18);
        room.AddToy(Foods.Lollipop, x + 50, y - 4);
        room.AddToy(Foods.Doughnut, x + 20, y + 8);

        // Further right, by the big wheel.
        room.AddToy(Foods.ShavedIce, x + 864, y - 12);
        room.AddToy(Foods.HotDog, x + 900, y + 4);
        room.AddToy(Foods.Pretzel, x + 832, y + 6);
    }

    /// <summary>Adds the two puppets that are not on the theatre's stage.</summary>
    private static void AddWaitingPuppets(Stage room, float x, float y)
    {
        room.AddPuppet(PuppetQueen1, PuppetQueen2, Sounds.Fair.Queen, x - 52, y - 12);
        room.AddPuppet(PuppetKnight1, PuppetKnight2, Sounds.Fair.Knight, x + 250, y + 4);
    }

    private static void AddPlaythings(Stage room, float x, float y)
    {
        room.AddToy(Playthings.Kite, x, y - 16);
        room.AddToy(Balls.SoccerBall, x + 48, y + 4);
    }

    private static void AddCatWithWool(Stage room, float x, float y)
    {
        room.AddPet(Species.Cat, x, y);
        room.AddToy(Playthings.Yarn, x + 58, y + 8);
    }

    /// <summary>Adds instruments to play at the fireworks.</summary>
    private static void AddBand(Stage room, float x, float y)
    {
        room.AddToy(ToyInstruments.Drum, x, y - 12);
        room.AddToy(ToyInstruments.Cornet, x + 72, y - 2);
        room.AddToy(ToyInstruments.Maracas, x - 50, y + 4);
        room.AddToy(Playthings.PartyPopper, x + 132, y + 6);
    }

    /// <summary>Adds a guest's luggage in front of the castle's doors.</summary>
    private static void AddLuggage(Stage room, float x, float y)
    {
        Holder suitcase = room.AddToy(Bags.CoralSuitcase, x, y - 6).Inside;
        suitcase.AddToy(CuddlyToys.TeddyBear, -24);
        suitcase.AddToy(Flowers.Bouquet, 28);
        room.AddToy(Belongings.Umbrella, x + 80, y - 10);
        room.AddToy(HouseholdThings.Camera, x - 84, y + 4);
    }
}
