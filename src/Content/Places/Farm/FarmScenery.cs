using Content.Plants;
using static Content.Pictures.Farm;
using static Content.Pictures.Street;

namespace Content;

/// <summary>The fields, the hills and the trees behind the farm, and its meadow.</summary>
internal static class FarmScenery
{
    public static void AddFarmland(this Backdrop scenery)
    {
        scenery.AddSky(sunX: 330, sunY: 80);
        scenery.AddFullWidthStrips(Pictures.Sky.HillsFar).AddSnowStrip(Pictures.Sky.HillsFarSnow);
        scenery.AddFullWidthStrips(Fields).AddSnowStrip(FieldsSnow);
        scenery.AddTree(TreeBirch, 1446, Sounds.Animal.Owl);
        scenery.AddTree(TreeBlossom, 4700, Sounds.Animal.Bee);
        scenery.AddFullWidthStrips(Meadow).AddSnowOnGround();
    }
}
