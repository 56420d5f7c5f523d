/// <summary>
/// Keeps a list of objects that are saved and loaded together with its own object. Without it, objects to which no saved field refers would
/// be left out.
/// </summary>
[Saved]
public class DependenciesBehaviour : Behaviour
{
    public Object[] Dependencies = [];
}
