namespace Shaftwell.Scene;

// What start-up names of the quality's adaptation before it is built. A class moves to a file of its own with its work.

public sealed class AverageFPSTool;
