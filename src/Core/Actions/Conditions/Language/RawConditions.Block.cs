namespace Framework.Actions;

public static partial class RawConditions
{
    /// <summary>
    /// Conditions with "or" between them: each module is one alternative, and one that holds is enough. An empty block always holds.
    /// Content combines blocks by <c>|</c> and <c>&amp;</c>. Saves contain the names of both classes.
    /// </summary>
    [Saved]
    public class Block
    {
        public Module[]? modules; // null or empty for a block that always holds

        /// <summary>Makes a block that always holds.</summary>
        public Block() { }

        public Block(params Module[] modules) => this.modules = modules;

        /// <summary>Makes a block that holds if all these lines do.</summary>
        public Block(params string[] conditions) => modules = [new Module(conditions)];

        /// <summary>The modules, or for an empty block one without conditions, which always holds.</summary>
        private Module[] Alternatives => modules is { Length: > 0 } ? modules : [new Module()];

        /// <summary>Makes a block that holds if one of the two does. It always holds if one of them is empty.</summary>
        public static Block operator |(Block either, Block other) => new([.. either.Alternatives, .. other.Alternatives]);

        /// <summary>Makes one alternative of each pair: "(a or b) and c" becomes "a and c, or b and c".</summary>
        public static Block operator &(Block first, Block second)
        {
            var pairs = new List<Module>();
            foreach (Module one in first.Alternatives)
            {
                foreach (Module other in second.Alternatives)
                    pairs.Add(new Module([.. one.conditions ?? [], .. other.conditions ?? []]));
            }
            return new Block([.. pairs]);
        }

        public bool Check(GameObject? source, GameObject? target) => Check(source, target, out _);

        /// <param name="result">
        /// What the line has found that was checked last, such as the socket below the target. If the block holds, this belongs to the
        /// alternative that does.
        /// </param>
        public bool Check(GameObject? source, GameObject? target, out Transform? result)
        {
            result = null;
            if (modules is not { Length: > 0 }) return true;
            foreach (Module? module in modules)
            {
                if (module?.Check(source, target, out result) == true) return true;
            }
            return false;
        }

        /// <summary>Returns one sentence for each line that can never hold, because it is written wrongly.</summary>
        public IEnumerable<string> FindFaults() =>
            Alternatives.SelectMany(module => module?.conditions ?? []).Select(FindFault).OfType<string>();
    }

    /// <summary>Conditions with "and" between them: all lines must hold.</summary>
    [Saved]
    public class Module
    {
        public string[]? conditions;

        public Module() { }

        public Module(params string[] conditions) => this.conditions = [.. conditions];

        public void AddConditions(params string[] lines) => conditions = [.. conditions ?? [], .. lines];

        public bool Check(GameObject? source, GameObject? target) => Check(source, target, out _);

        /// <param name="result">What the line has found that was checked last.</param>
        public bool Check(GameObject? source, GameObject? target, out Transform? result)
        {
            result = null;
            foreach (string? line in conditions ?? [])
            {
                if (!RawConditions.Check(source, target, line, out result)) return false;
            }
            return true;
        }
    }
}
