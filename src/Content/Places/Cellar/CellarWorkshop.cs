namespace Content;

/// <summary>Old into new: the recycling machine, its belt, and the workbench.</summary>
internal static class CellarWorkshop
{
    public static void AddCellarWorkshop(this Stage room)
    {
    }
}
