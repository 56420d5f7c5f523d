using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

// What comes out of it.
public partial class SweetDispenser
{
    private Socket? fillSocket; // in the cone or the stick that stands below
    private LiquidPouringMachine? liquidPM;
    private SimpleSpawner? simpleSP;
    private ActionSpriteTint? spriteTint;
    private DraggableSocketHandler? currentIteamHandler;

    private void MixColors()
    {
        currentColor = GetAllColors();
        if (liquidPM is null) return;
        liquidPM.SetJuiceTapColor(0, currentColor);
        liquidPM.workDuration = defDuration;
        liquidPM.fillingSpeed = fillSpeed;
    }

    private void FindFillSocket() => fillSocket = FillSocket.Elements.FirstOrDefault().OrNone()?.GetComponentBelow<Socket>();

    /// <summary>One product in the mixed colour, if there is room for it below.</summary>
    private void MakeFood()
    {
        if (fillSocket == null) FindFillSocket();
        if (fillSocket is not { Count: 0 } || spriteTint == null || simpleSP == null) return;

        currentIteamHandler = simpleSP.MakeScoop(spriteTint, currentColor);
        if (currentIteamHandler is null) return;
        fillSocket.HoldMe(currentIteamHandler.GameObject);
        fillSocket.GetComponentAbove<FoodItem>()?.IsEnabled = false;
    }
}
