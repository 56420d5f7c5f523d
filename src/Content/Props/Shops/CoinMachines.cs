using static Content.Pictures.Arcade;

namespace Content.Shops;

/// <summary>
/// A glass globe full of play money. A touch turns its crank, and a coin comes out. It never runs out of coins, and swallows coins that are
/// put back.
/// </summary>
public static class CoinMachines
{
    private const float COIN_DELAY = 0.4f; // seconds from the touch to the coin

    public static void AddCoinMachine(this Stage room, float x, float y)
    {
        Piece machine = room.AddFurniture("Coin machine", x, y, shadowRadius: 46);
        Piece globe = machine.Put(CoinMachine);
        Piece crank = machine.Put(CoinMachineCrank, 0, -76);
        Piece tray = machine.AddGroup("Coin tray", 0, -30);
        machine.Put(CoinMachineTray);

        SimpleSpawner coins = machine.Add<SimpleSpawner>();
        coins.items = [Coins.Template.Value];
        coins.spawnTransform = tray.Transform;
        coins.spawnTimeLimit = 0;
        coins.beginFallAfter = false; // the coin stays in the tray, and no other one comes until it is taken
        coins.spawnAudio = Sounds.Tap.Metal;
        coins.destroyAfterSeconds = Supplies.COPY_LIFETIME_SECONDS;
        machine.Pressed().Wobbles(globe).Spins(crank, seconds: 0.6f).Sounds(Sounds.Shop.Coins)
            .After(COIN_DELAY).Does(coins.SpawnItem);
        machine.AddMoneyPlace(0, -70).GivenByFinger.Wobbles(globe);
    }
}
