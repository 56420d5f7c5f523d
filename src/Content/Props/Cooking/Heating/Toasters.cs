using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>A press sends the bread down, and after a while a slice jumps out.</summary>
public static class Toasters
{
    private const float TOASTS_FOR = 2.5f, POPS_FOR = 0.25f; // seconds

    private static readonly Bitten _bitten = new(Toast);
    private static readonly Asset<GameObject> _toast = Toy.FoodTemplate("Toast", Toast);

    public static void AddToaster(this Piece worktop, float x, float y)
    {
        Piece toaster = worktop.Thing("Toaster", x, y).Shadow(54, 5);
        Piece idle = toaster.Put(ToasterIdle), popping = toaster.Put(ToasterPopping).Hidden();
        Switch toasting = toaster.Switch();
        toaster.Pressed().Wobbles().Sounds(Sounds.Switch.Lever).TurnsOn(toasting);
        toasting.Hides(idle).Shows(toaster.Put(ToasterToasting)).Loops(Sounds.Clock.Ticking, volume: 0.6f)
            .Streams(Puff.Steam, 0, -70);

        SimpleSpawner slices = toaster.Outlet(-84, -170, _toast);
        slices.onlySpawnInEmptyTransforms = false;
        toasting.Lasts(TOASTS_FOR).Sounds(Sounds.Kitchen.Toaster).Hops(toaster, height: 22)
            .Flashes(popping, POPS_FOR).After(POPS_FOR).Does(slices.SpawnItem);
    }
}
