global using Xunit;

// All tests read the one log of the process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
