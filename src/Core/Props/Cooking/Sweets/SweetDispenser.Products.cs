using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

// Products: a drink runs into the cup below, or a scoop goes onto the cone or the stick there.
public partial class SweetDispenser
{
    private LiquidPouringMachine? _pourer; // pours the drink; null in a machine for scoops
    private SimpleSpawner? _scoopMaker; // null in a machine for drinks
    private ActionSpriteTint? _scoopTint; // null in a machine for drinks
    private Socket? _scoopPlace; // takes the scoop; a part of the cone or the stick that is in FillSocket, and null if there is none

    /// <summary>Finds out what the fruit in the machine makes: in which colour, and how long it takes.</summary>
    private void PrepareProduct()
    {
        gotJuce = FoodSocket.Count > 0;
        if (gotJuce) _secondsNeeded = FindSecondsFor(FoodSocket.Count);
        currentColor = GetAllColors();
        if (_pourer is null) return;
        _pourer.SetJuiceTapColor(0, currentColor);
        _pourer.workDuration = _secondsNeeded;
        _pourer.fillingSpeed = fillSpeed;
    }

    private void FindScoopPlace() => _scoopPlace = FillSocket.Elements.FirstOrDefault().OrNone()?.GetComponentBelow<Socket>();

    /// <summary>Makes a scoop in the mixed colour, if the cone or the stick below is empty.</summary>
    private void PutScoopOnCone()
    {
        if (_scoopPlace == null) FindScoopPlace();
        if (_scoopPlace is not { Count: 0 } || _scoopTint == null || _scoopMaker == null) return;

        if (_scoopMaker.MakeScoop(_scoopTint, currentColor) is not { } scoop) return;
        _scoopPlace.HoldMe(scoop.GameObject);

        // The cone can't be eaten before the ice. Content enables it again when its socket is empty.
        _scoopPlace.GetComponentAbove<FoodItem>()?.IsEnabled = false;
    }
}
