using Framework.Extensions;
using Framework.UI;

namespace Framework.Core;

// How people and things get out of the vehicle. They appear where the vehicle is, so it is moved for a moment if no finger could reach them
// there.
public abstract partial class ShareableVehicleTask
{
    private const float STREET_END_MARGIN = 3; // units from either end of the street, within which nobody gets out

    /// <summary>Makes everybody get out. Nobody gets out beyond the ends of the street, where no finger could reach them.</summary>
    protected void LetOutInStreet() => RunWithinStreet(DiscardSockets);

    /// <summary>
    /// Does something that makes people or things leave the vehicle. If it is beyond an end of the street, or close to it, they leave it
    /// further inside, where a finger can reach them.
    /// </summary>
    protected void RunWithinStreet(Action drop)
    {
        float x = Math.Clamp(Transform.X, Street.LeftLimit + STREET_END_MARGIN, Street.RightLimit - STREET_END_MARGIN);
        RunAt(x, drop);
    }

    /// <summary>
    /// Lets everybody out once the vehicle has driven out. The driver goes home, and all others are back where the child looks.
    /// </summary>
    protected void LetOutAfterRide()
    {
        CharacterController? driver = FindDriverAboard();
        if (driver is not null)
        {
            Fetching.BringInto(Street, driver, Transform.PositionXY); // out of the seat, which may have changed their size
            MenuCharacter.PutAway(driver);
        }
        LetOutInView();
        if (driver is not null) ReturnToOwnSeat(driver);
    }

    /// <summary>
    /// Removes people from the street who also sit in the vehicle. Somebody who has come back from another game may have left a copy here.
    /// </summary>
    protected void RemoveDuplicateCharacters()
    {
        List<Shareable> passengers = [.. GetComponentsBelow<Shareable>(includeInactive: true).Where(IsTaggedCharacter)];
        foreach (Shareable character in Scenes.FindComponents<Shareable>().Where(IsTaggedCharacter).Except(passengers))
        {
            bool isPassenger = passengers.Exists(passenger => passenger.shareableTag == character.shareableTag);
            if (isPassenger) Destroy(character.GameObject);
        }

        // People are recognised by their tags. Those without one can't be compared.
        static bool IsTaggedCharacter(Shareable shareable) =>
            shareable.ShareOptions == ShareableFlags.Character && shareable.shareableTag != null;
    }

    /// <summary>Makes everybody get out where the child looks, wherever the vehicle is.</summary>
    private void LetOutInView()
    {
        float viewX = Camera.Main?.Transform.X ?? Transform.X;
        RunAt(Math.Clamp(viewX, Street.LeftLimit, Street.RightLimit), DiscardSockets);
    }

    /// <summary>
    /// Seats the driver in the vehicle again, if they sat there from the beginning of the world. Any other driver is at home in the row of
    /// people at the screen's edge.
    /// </summary>
    private void ReturnToOwnSeat(CharacterController driver)
    {
        Component? home = DraggableBase.FindStored(driver.GetComponent<Draggable>()?.OriginalParent);
        if (home is Socket seat && seat.IsChildOf(this)) TryToSeat(driver, seat, disableAllElements: false);
    }

    private CharacterController? FindDriverAboard()
    {
        if (DriverTag == null) return null;
        Shareable? driver = GetComponentsBelow<Shareable>().Find(passenger => passenger.shareableTag == DriverTag);
        return driver?.GetComponent<CharacterController>();
    }

    /// <summary>Does something while the vehicle is at another place for a moment.</summary>
    private void RunAt(float x, Action action)
    {
        float realX = Transform.X;
        Transform.X = x;
        action();
        Transform.X = realX;
    }
}
