using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

// Products: a drink runs into the cup below, or a scoop goes onto the cone or the stick there.
public partial class SweetDispenser
{
    private Socket? fillSocket; // takes the scoop; it is a part of the cone or the stick
    private LiquidPouringMachine? liquidPM; // pours the drink
    private SimpleSpawner? simpleSP; // makes the scoop
    private ActionSpriteTint? spriteTint;

    /// <summary>Mixes the colour of the fruit. A machine for drinks also learns how long and how fast it has to pour.</summary>
    private void MixColors()
    {
        currentColor = GetAllColors();
        if (liquidPM is null) return;
        liquidPM.SetJuiceTapColor(0, currentColor);
        liquidPM.workDuration = defDuration;
        liquidPM.fillingSpeed = fillSpeed;
    }

    private void FindFillSocket() => fillSocket = FillSocket.Elements.FirstOrDefault().OrNone()?.GetComponentBelow<Socket>();

    /// <summary>Makes a scoop in the mixed colour, if the cone or the stick below is empty.</summary>
    private void MakeFood()
    {
        if (fillSocket == null) FindFillSocket();
        if (fillSocket is not { Count: 0 } || spriteTint == null || simpleSP == null) return;

        if (simpleSP.MakeScoop(spriteTint, currentColor) is not { } scoop) return;
        fillSocket.HoldMe(scoop.GameObject);
        fillSocket.GetComponentAbove<FoodItem>()?.IsEnabled = false; // the cone cannot be eaten before the ice
    }
}
