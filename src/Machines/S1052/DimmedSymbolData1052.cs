/*
 * Gives this machine its own DimSwitch type, with no added members.
 */
namespace SlotGame.Machine.S1052;

using Pelmora.Engine;

[AuthoredRecord]
public sealed class DimmedSymbolData1052 : DimSwitch;
