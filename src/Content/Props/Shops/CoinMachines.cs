using static Content.Pictures.Arcade;

namespace Content.Shops;

/// <summary>A globe full of play money. Each turn of its crank lets a coin fall into the tray, without end. It takes coins back.</summary>
public static class CoinMachines
{
    private const float FALLS_AFTER = 0.4f; // seconds

    public static void AddCoinMachine(this Stage room, float x, float y)
    {
        Piece machine = room.Stand("Coin machine", x, y, shadow: 46);
        Piece globe = machine.Put(CoinMachine);
        Piece crank = machine.Put(CoinMachineCrank, 0, -76);
        Piece tray = machine.Thing("Coin tray", 0, -30);
        machine.Put(CoinMachineTray);

        SimpleSpawner coins = machine.Add<SimpleSpawner>();
        coins.items = [Coins.Template.Value];
        coins.spawnTransform = tray.Transform;
        coins.spawnTimeLimit = 0;
        // One at a time: the next comes once it was taken.
        coins.beginFallAfter = false;
        coins.spawnAudio = Sounds.Tap.Metal;
        coins.destroyAfterSeconds = Supplies.COPIES_LAST;
        machine.Pressed().Wobbles(globe).Spins(crank, seconds: 0.6f).Sounds(Sounds.Shop.Coins)
            .After(FALLS_AFTER).Does(coins.SpawnItem);
        machine.MoneyPlace(0, -70).GivenByFinger.Wobbles(globe);
    }
}
