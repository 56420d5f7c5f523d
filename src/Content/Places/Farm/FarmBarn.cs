using static Content.Pictures.Farm;

namespace Content;

/// <summary>The barn, which is open in front.</summary>
internal static class FarmBarn
{
    public static void AddBarn(this Stage room, float x, float y)
    {
        Piece barn = room.Stand("Barn", x, y, shadow: 370).Layers(StableBack).BeyondLamps();
        barn.Layers(StableFront);
    }
}
