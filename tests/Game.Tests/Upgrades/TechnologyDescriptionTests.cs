/*
 * Formats one upgrade level with fake services and checks that ValueY replaces the template's
 * placeholder, with a plus sign and a size tag around it, while ValueX doesn't appear.
 */
using Game.Buildings;
using Game.Upgrades;

namespace Game.Tests.Upgrades;

public sealed class TechnologyDescriptionTests
{
    [Fact]
    public void A_larger_stock_of_a_shop_is_described_by_its_increase()
    {
        var technology = new UpgradeBuildingXCapacityPlusY("Building_X_capacity_plus_Y",
            Fake.For<IUpgradeTechnologiesSequenceController>(), Fake.For<IBuildingsProvider>());
        var level = new TechnoSequencesData { ValueX = "Stall", ValueY = "5" };

        Assert.Equal("Room: <size=25>+5</size>", technology.GetTemplateValue(level, "tech_stall", "Room: {0}"));
    }
}
