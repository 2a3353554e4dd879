/*
 * Checks how requirements from JSON are judged: the combining ones by a RequirementChecker, the
 * comparing ones by their own Check against a measured value. The constructor installs the checker
 * in a container on top of the game's and gives it FixedChecker for two of the types below. Read
 * wraps the JSON in a Gate asset and loads it, so the reading of types and operators is tested
 * along with the judging.
 */
using Engine.Assets;
using Engine.Injection;
using Game.Requirements;
using Newtonsoft.Json;

public sealed class RequirementTests : PlayFixture
{
    private readonly RequirementChecker _checker;

    public RequirementTests()
    {
        Start();
        var container = new Container(Container);
        container.Install<RequirementsInstaller>();
        container.Start();
        _checker = container.Get<RequirementChecker>();
        _checker.Install(new FixedChecker(), typeof(RequirementMet), typeof(RequirementBroken));
    }

    /// <summary>
    /// AND and OR both fail without a list. An empty list meets AND, which finds nothing against
    /// it, but not OR, which finds nothing for it. RequirementBroken throws in its checker; that
    /// counts as not met, and OR goes on to the next entry.
    /// </summary>
    [Theory]
    [InlineData("""{ "$type": "RequirementMet" }""", true)]
    [InlineData("""{ "$type": "RequirementDISABLED" }""", false)]
    [InlineData("""{ "$type": "RequirementAND" }""", false)]
    [InlineData("""{ "$type": "RequirementAND", "and": [] }""", true)]
    [InlineData("""{ "$type": "RequirementAND", "and": [{ "$type": "RequirementMet" }, { "$type": "RequirementDISABLED" }] }""", false)]
    [InlineData("""{ "$type": "RequirementOR" }""", false)]
    [InlineData("""{ "$type": "RequirementOR", "or": [] }""", false)]
    [InlineData("""{ "$type": "RequirementOR", "or": [{ "$type": "RequirementBroken" }, { "$type": "RequirementMet" }] }""", true)]
    [InlineData("""{ "$type": "RequirementNOT", "not": { "$type": "RequirementDISABLED" } }""", true)]
    [InlineData("""{ "$type": "RequirementNOT" }""", false)]
    public void Requirements_combine(string json, bool isMet)
    {
        ExpectError("check failed");
        Assert.Equal(isMet, _checker.Check(Read(json)));
    }

    [Fact]
    public void What_can_not_be_measured_is_not_met_and_says_so()
    {
        // No checker is installed for this type, which is reported as an error instead of thrown.
        Assert.False(_checker.Check(new RequirementUnknown()));
        // The null entry is passed over and RequirementMet holds, so the broken one is handed out
        // as the one that failed.
        Assert.False(_checker.Check([null, new RequirementMet(), new RequirementBroken()], out var failed));

        Assert.IsType<RequirementBroken>(failed);
        Assert.Equal("[RequirementChecker] Unknown check failed: Checker not found!", Errors.First());
        Assert.StartsWith("[RequirementChecker] Broken check failed: System.", Errors.Last());
    }

    /// <summary>
    /// MOD asks whether the measured number is a multiple of the required one, as -6 is of 3. Zero
    /// has to be handled apart from the division: it fits 0 and not 1. So has -1 with int.MinValue,
    /// whose remainder overflows in C#.
    /// </summary>
    [Theory]
    [InlineData("LE", 3, 3, true)]
    [InlineData("GT", 3, 3, false)]
    [InlineData("NE", 3, 4, true)]
    [InlineData("MOD", 3, -6, true)]
    [InlineData("MOD", 3, 4, false)]
    [InlineData("MOD", 0, 0, true)]
    [InlineData("MOD", 0, 1, false)]
    [InlineData("MOD", -1, int.MinValue, true)]
    public void Whole_numbers_compare_in_seven_ways(string @operator, int required, int measured, bool isMet) =>
        Assert.Equal(isMet, Read<RequirementNumber>(@operator, $"{required}").Check(measured));

    /// <summary>
    /// To eight places 0.1f is 0.10000000 and equals 0.1, while 1.5000001f is still greater than
    /// 1.5. 0.2f is 0.20000000, a multiple of 0.1; 0.3f is 0.30000001 and is not.
    /// </summary>
    [Theory]
    [InlineData("EQ", "0.1", 0.1f, true)]
    [InlineData("GT", "1.5", 1.5000001f, true)]
    [InlineData("MOD", "0.1", 0.2f, true)]
    [InlineData("MOD", "0.1", 0.3f, false)]
    public void Fractions_compare_to_eight_places(string @operator, string required, float measured, bool isMet) =>
        Assert.Equal(isMet, Read<RequirementFraction>(@operator, required).Check(measured));

    /// <summary>
    /// The measured version stands on the left of the operator. 1.9.5 is below 1.10 because 9 is
    /// less than 10. A missing third part ranks below a zero, so 1.10.0 is greater than 1.10 and
    /// not equal to it. A required text that is no version is not met, even by NE.
    /// </summary>
    [Theory]
    [InlineData("GE", "1.10", "1.10.0", true)]
    [InlineData("GE", "1.10", "1.9.5", false)]
    [InlineData("EQ", "1.10", "1.10.0", false)]
    [InlineData("NE", "new", "1.0", false)]
    public void Versions_compare_part_by_part(string @operator, string required, string measured, bool isMet) =>
        Assert.Equal(isMet, Read<RequirementText>(@operator, $"\"{required}\"").Check(Version.Parse(measured)));

    [Theory]
    [InlineData(Operator.LE, "\"<=\"")]
    [InlineData(Operator.MOD, "\"MOD\"")]
    public void Operators_are_saved_as_their_signs(Operator @operator, string json)
    {
        Assert.Equal(json, JsonConvert.SerializeObject(@operator, new JsonConverterOperator()));
        Assert.Equal(@operator, JsonConvert.DeserializeObject<Operator>(json, new JsonConverterOperator()));
    }

    /// <summary>
    /// The value goes into the JSON as it is, so a text has to bring its own quotation marks.
    /// </summary>
    private T Read<T>(string @operator, string value)
        where T : IRequirement =>
        (T)Read($$"""{ "$type": "{{typeof(T).Name}}", "operator": "{{@operator}}", "value": {{value}} }""")!;

    private IRequirement? Read(string json)
    {
        Write("Gate", $$"""{ "$type": "Gate", "requirement": {{json}} }""");
        return LoadAnew<Gate>("Gate").Requirement;
    }

    public sealed class RequirementMet : IRequirement;

    public sealed class RequirementBroken : Requirement<int>;

    public sealed class RequirementUnknown : Requirement<int>;

    public sealed class RequirementNumber : Requirement<int>;

    public sealed class RequirementFraction : Requirement<float>;

    public sealed class RequirementText : Requirement<string>;

    public sealed class Gate : ConfigAsset
    {
        public IRequirement? Requirement { get; private set; }
    }

    /// <summary>
    /// Has one requirement that is met and throws for others, to show what the checker makes of an
    /// exception.
    /// </summary>
    private sealed class FixedChecker : IRequirementChecker
    {
        public bool Check(IRequirement requirement) =>
            requirement is RequirementMet ? true : throw new InvalidOperationException();
    }
}
