namespace Content;

/// <summary>The cleaning crew: a frog that swallows rubbish, an elephant that sucks it up, and a robot to ride on.</summary>
internal static class CellarCleaning
{
    public static void AddCellarCleaning(this Stage room)
    {
    }
}
