using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A machine that drops a scoop of ice into a cone, in place of the one that was there. Until the scoop is in, no finger can take the cone.
/// </summary>
public sealed class CorvelleThreeIceCreamMachinev2 : FlavourMachine
{
    public ActionSpriteTint actionSpriteTinter = null!;
    public SimpleSpawner simpleSpawner = null!;
    public Clickable? readyButton; // not used

    private Draggable? _lockedCone; // the cone that DisableBoxCollider has locked; another one may be in the machine by now

    /// <summary>Keeps fingers off the cone. Content calls this when the machine begins to work.</summary>
    public void DisableBoxCollider()
    {
        _lockedCone = Cone?.GetComponent<Draggable>();
        _lockedCone?.draggableCollider.IsEnabled = false;
    }

    /// <summary>Puts a scoop into the cone, and lets fingers take the cone again. Content calls this when the machine has worked.</summary>
    public void SetupIcecream()
    {
        if (Cone is { } cone) AddScoop(cone);
        _lockedCone.OrNone()?.draggableCollider.IsEnabled = true;
    }

    private void AddScoop(FoodItem cone)
    {
        if (cone.GetComponentBelow<Socket>(includeInactive: true) is not { } inside) return;
        if (simpleSpawner.MakeScoop(actionSpriteTinter, Flavour) is not { } scoop) return;
        foreach (SocketHandlerBase old in inside.Elements.ToList()) old.OrNone()?.GetComponent<Draggable>()?.UseUp();
        inside.HoldMe(scoop.GameObject);
        cone.IsEnabled = false; // the cone can't be eaten before the ice; content enables it again when its socket is empty
    }
}
