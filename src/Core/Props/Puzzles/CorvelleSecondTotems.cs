using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A row of totems, each of which glows in its next colour when it is tapped. Once all glow in the same colour, they give the child a toy
/// of that colour.
/// </summary>
[Saved]
public class CorvelleSecondTotems : Prop
{
    public List<Color> allColors = []; // in the order in which taps bring them
    public List<TotemIndex> totems = [];
    public Socket spawningPoint = null!; // the place where the child gets a toy
    public Socket spawner = null!; // holds the toys that are still to be given

    protected override void Start()
    {
        foreach (TotemIndex totem in totems)
        {
            if (totem?.clickable.OrNone() is not { } clickable) continue;
            clickable.Shine(allColors[totem.index]);
            WhenTapped(clickable, () => GiveNextColor(totem));
        }
    }

    /// <summary>Finds the totem that answers taps on this, or returns null.</summary>
    public TotemIndex? GetTotem(Clickable clickable) => totems.Find(totem => totem.clickable == clickable);

    /// <summary>Returns whether all totems have the same place in the list of colours.</summary>
    public bool CheckIfSameColor() => totems.TrueForAll(totem => totem.index == totems[0].index);

    private void GiveNextColor(TotemIndex totem)
    {
        totem.index = (totem.index + 1) % allColors.Count;
        Color colour = allColors[totem.index];
        totem.clickable.Shine(colour);
        if (CheckIfSameColor() && spawner.GetComponentBelow<SocketHandlerBase>() is { } toy) Give(toy, colour);
    }

    private void Give(SocketHandlerBase toy, Color colour)
    {
        if (!spawner.TryToRemove(toy, drop: false)) return;
        toy.SetParent(spawningPoint); // even if the socket doesn't take the toy
        spawningPoint.TryToReceive(toy);
        foreach (ActionSpriteTint tint in toy.GetComponentsBelow<ActionSpriteTint>(includeInactive: true))
        {
            tint.SetExecuteColor(colour);
            tint.Execute();
        }
        toy.GetComponent<DataHolderColor>()?.SetValue(colour, 0, add: true); // tells other props the colour of the toy
        toy.Transform.LocalPosition = Vector3.Zero;
    }

    /// <summary>A totem and its colour.</summary>
    [Saved]
    public class TotemIndex
    {
        public Clickable clickable = null!; // the totem
        public int index; // where the colour of the totem is in allColors
    }
}
