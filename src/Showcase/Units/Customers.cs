/*
 * Shows the buyers, and after them the merchants, in one row.
 */
using Content.Units;

namespace Showcase.Units;

public sealed class Customers() : UnitRow([.. Townsfolk.Buyers, .. Townsfolk.Merchants]);
